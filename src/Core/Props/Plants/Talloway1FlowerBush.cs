namespace Framework.Custom;

/// <summary>A bush on which a flower springs up wherever it is tapped, unless there is a flower already.</summary>
/// <remarks>Saved worlds know this class by its odd name.</remarks>
[Saved]
public class Talloway1FlowerBush : Prop
{
    private const float SECONDS_TO_GROW = 0.5f;

    public GameObject flowerToGenerate = null!; // the template, as small as a bud; no other flower grows within its circle collider
    public AudioClip? sound;

    private readonly List<Transform> _flowers = []; // those that have grown during this visit; older ones keep no space free
    private Vector2 _pressedPoint;

    protected override void Start()
    {
        if (GetComponent<Clickable>() is not { } bush) return;
        WhenPressed(bush, point => _pressedPoint = point);
        WhenTapped(bush, InstantiateGo);
        BeforeSave(FinishGrowing);
    }

    /// <summary>Grows a flower where the bush was tapped, if there is room.</summary>
    public void InstantiateGo()
    {
        if (!VerifyPos()) return;
        GameObject flower = Clone(flowerToGenerate, Transform);
        flower.Transform.Position = _pressedPoint.WithZ(0);
        _flowers.Add(flower.Transform);
        this.PlayHere(sound);
        flower.Transform.TweenScale(1, SECONDS_TO_GROW).Eased(Ease.OutElastic);
    }

    /// <summary>Returns whether there is room for a flower at the pressed point.</summary>
    public bool VerifyPos()
    {
        _flowers.RemoveAll(flower => flower == null); // a flower that was picked and thrown away makes room
        foreach (Transform flower in _flowers)
        {
            CircleCollider2D? circle = flower.GetComponent<CircleCollider2D>();
            if (circle is not null && circle.Contains(_pressedPoint)) return false;
        }
        return true;
    }

    /// <summary>Gives all flowers their full size. One that was saved as a bud would stay a bud.</summary>
    private void FinishGrowing()
    {
        foreach (Transform flower in _flowers) flower.OrNone()?.KillTweens(complete: true);
    }
}
