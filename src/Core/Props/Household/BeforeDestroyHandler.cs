namespace Framework.Custom;

/// <summary>
/// The fire of a stove. Whatever its socket takes shrinks and turns black in a puff of smoke, before a <c>SocketDestroyOnReceive</c>
/// destroys the thing.
/// </summary>
[Saved]
public class BeforeDestroyHandler : Prop
{
    private const float SHRUNK_SCALE = 0.3f; // compared to the full size
    private const float BLACKENING_SECONDS = 0.1f;
    private const float SMOKE_SECONDS = 1;

    public float scaleTime = 0.2f; // seconds in which a thing shrinks
    public GameObject? psGo; // the template of the smoke

    /// <summary>The pictures of each thing that burns, with the colours that they had before.</summary>
    private readonly Dictionary<SocketHandlerBase, (SpriteRenderer Picture, Color Color)[]> _unburntLooks = [];

    // Only the thing that came into the fire last is seen to burn. An earlier one stays as it was at that moment until it is destroyed.
    private Transform _newest = null!;
    private Tween? _burning; // shrinks the newest thing, and then turns it black

    protected override void Start()
    {
        Socket? fire = GetComponent<Socket>();
        WhenReceived(fire, Burn);
        WhenRemoved(fire, Restore);
        BeforeSave(RestoreAll);
    }

    /// <summary>Lets smoke rise from the newest thing for a while. There must be one.</summary>
    public void InstantiateAndSetupPs()
    {
        if (psGo == null) return;
        // The smoke is a child of the fire, since it would otherwise be drawn behind the stove.
        GameObject smoke = Clone(psGo, _newest.Position, Quaternion.Identity, Transform);
        smoke.HideFlags = NEVER_SAVE;
        if (smoke.GetComponent<ParticleSystem>() is not { } particles)
        {
            Destroy(smoke);
            return;
        }
        DrawInFrontOfNewest(smoke);
        particles.Play();
        StartRoutine(StopAndDeleteParticleSystem(particles));
    }

    /// <summary>Makes the newest thing shrink, and then turn black. There must be one.</summary>
    public void ScaleDown() =>
        _burning = _newest.TweenScale(SHRUNK_SCALE, scaleTime).Eased(Ease.InBounce).WhenComplete(SetColorToBlack);

    /// <summary>Makes the newest thing turn black. There must be one.</summary>
    public void SetColorToBlack()
    {
        (SpriteRenderer Picture, Color Color)[] pictures = _unburntLooks[_newest.GetRequiredComponent<SocketHandlerBase>()];
        _burning = Tweens.Value(this, 0, 1, BLACKENING_SECONDS, blackness =>
        {
            foreach ((SpriteRenderer picture, Color color) in pictures)
                picture.OrNone()?.SetUnlitColor(Color.Lerp(color, Color.Black.WithAlpha(color.A), blackness));
        });
    }

    public static IEnumerator StopAndDeleteParticleSystem(ParticleSystem particles)
    {
        yield return Wait.Seconds(SMOKE_SECONDS);
        if (particles == null) yield break;
        particles.Stop();
        Destroy(particles.GameObject);
    }

    private void DrawInFrontOfNewest(GameObject smoke)
    {
        if (smoke.GetComponent<SortingGroup>() is not { } order || _newest.GetComponent<SortingGroup>() is not { } orderOfNewest) return;
        order.SortingLayerId = orderOfNewest.SortingLayerId;
        order.SortingOrder = orderOfNewest.SortingOrder + 1;
    }

    private void Burn(SocketHandlerBase item)
    {
        _burning?.Kill();
        _newest = item.Transform;
        List<SpriteRenderer> pictures = item.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        _unburntLooks[item] = [.. pictures.Select(picture => (picture, picture.GetUnlitColor()))];
        InstantiateAndSetupPs();
        ScaleDown();
    }

    /// <summary>
    /// Gives a thing that leaves the fire its full size and its colours back. Either a finger has saved it, or it was destroyed and will
    /// come back as it was.
    /// </summary>
    private void Restore(SocketHandlerBase item)
    {
        if (!_unburntLooks.Remove(item, out var pictures)) return;
        if (item == null) return;
        if (_newest == item.Transform) _burning?.Kill();
        item.Transform.LocalScale = Vector3.One;
        foreach ((SpriteRenderer picture, Color color) in pictures) picture.OrNone()?.SetUnlitColor(color);
    }

    private void RestoreAll()
    {
        foreach (SocketHandlerBase item in _unburntLooks.Keys.ToArray()) Restore(item);
    }
}
