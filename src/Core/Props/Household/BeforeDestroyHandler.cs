namespace Framework.Custom;

/// <summary>What a socket will destroy, as a fire does, shrivels and turns black in a puff of smoke.</summary>
[Saved]
public class BeforeDestroyHandler : Prop
{
    private const float SHRUNK = 0.3f; // of its size
    private const float BLACKENS_FOR = 0.1f; // seconds
    private const float SMOKES_FOR = 1; // seconds

    public float scaleTime = 0.2f; // seconds
    public GameObject? psGo; // the smoke's template

    private readonly Dictionary<SocketHandlerBase, (SpriteRenderer Picture, Color Color)[]> _before = [];
    private Transform _item = null!;
    private Tween? _shrinking;

    protected override void Start()
    {
        Socket? fire = GetComponent<Socket>();
        WhenReceived(fire, Burn);
        WhenRemoved(fire, Restore);
        BeforeSave(() => _before.Keys.ToList().ForEach(Restore));
    }

    public void InstantiateAndSetupPs()
    {
        if (psGo == null) return;
        GameObject smoke = Clone(psGo, _item.Position, Quaternion.Identity, Transform); // among what burns, not behind the stove
        smoke.HideFlags = NEVER_SAVE;
        if (smoke.GetComponent<ParticleSystem>() is not { } particles)
        {
            Destroy(smoke);
            return;
        }
        if (smoke.GetComponent<SortingGroup>() is { } order && _item.GetComponent<SortingGroup>() is { } over)
        {
            order.SortingLayerId = over.SortingLayerId;
            order.SortingOrder = over.SortingOrder + 1;
        }
        particles.Play();
        StartRoutine(StopAndDeleteParticleSystem(particles));
    }

    public void ScaleDown() =>
        _shrinking = _item.TweenScale(SHRUNK, scaleTime).Eased(Ease.InBounce).WhenComplete(SetColorToBlack);

    public void SetColorToBlack()
    {
        (SpriteRenderer Picture, Color Color)[] pictures = _before[_item.GetRequiredComponent<SocketHandlerBase>()];
        _shrinking = Tweens.Value(this, 0, 1, BLACKENS_FOR, burnt =>
        {
            foreach ((SpriteRenderer picture, Color color) in pictures)
                picture.OrNone()?.SetUnlitColor(Color.Lerp(color, Color.Black.WithAlpha(color.A), burnt));
        });
    }

    public static IEnumerator StopAndDeleteParticleSystem(ParticleSystem particles)
    {
        yield return Wait.Seconds(SMOKES_FOR);
        if (particles == null) yield break;
        particles.Stop();
        Destroy(particles.GameObject);
    }

    private void Burn(SocketHandlerBase item)
    {
        _shrinking?.Kill();
        _item = item.Transform;
        List<SpriteRenderer> pictures = item.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        _before[item] = [.. pictures.Select(picture => (picture, picture.GetUnlitColor()))];
        InstantiateAndSetupPs();
        ScaleDown();
    }

    // It grows back as it was, or a child has saved it.
    private void Restore(SocketHandlerBase item)
    {
        if (!_before.Remove(item, out var pictures)) return;
        if (item == null) return;
        if (_item == item.Transform) _shrinking?.Kill();
        item.Transform.LocalScale = Vector3.One;
        foreach ((SpriteRenderer picture, Color color) in pictures) picture.OrNone()?.SetUnlitColor(color);
    }
}
