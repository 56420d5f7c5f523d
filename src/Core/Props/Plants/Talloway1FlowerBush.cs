namespace Framework.Custom;

/// <summary>A bush on which a flower springs up wherever it is tapped, if none is there.</summary>
[Saved]
public class Talloway1FlowerBush : Prop
{
    private const float SPRINGS_UP_IN = 0.5f; // seconds

    public GameObject flowerToGenerate = null!; // with a circle that keeps others off
    public AudioClip? sound;

    private readonly List<Transform> flowersPos = []; // since the child came in
    private Vector2 pos; // of the last press

    protected override void Start()
    {
        if (GetComponent<Clickable>() is not { } bush) return;
        WhenPressed(bush, place => pos = place);
        WhenTapped(bush, InstantiateGo);
        BeforeSave(() => flowersPos.ForEach(flower => flower.OrNone()?.KillTweens(complete: true))); // or it would stay a bud
    }

    public void InstantiateGo()
    {
        if (!VerifyPos()) return;
        GameObject flower = Clone(flowerToGenerate, Transform);
        flower.Transform.Position = pos.WithZ(0);
        flowersPos.Add(flower.Transform);
        this.PlayHere(sound);
        flower.Transform.TweenScale(1, SPRINGS_UP_IN).Eased(Ease.OutElastic);
    }

    /// <summary>Whether there is room; a flower that was picked and is gone leaves its own.</summary>
    public bool VerifyPos()
    {
        flowersPos.RemoveAll(flower => flower == null);
        return !flowersPos.Exists(flower => flower.GetComponent<CircleCollider2D>() is { } circle && circle.Contains(pos));
    }
}
