namespace Framework.Extensions;

/// <summary>
/// The hair of somebody's head, which foams for a while after a bottle of shampoo was held over it. A hat ends the foam at once.
/// </summary>
[Saved]
public class ShampooReceiver : Prop, IShampooInteractor
{
    public const float SHAMPOO_PS_DURATION = 10; // seconds until the foam begins to thin out

    public ShapedParticleSystemPlayer shampooHandler = new(); // plays the foam, which is its particleEntity; see CopyFoam
    public SpriteRenderer? spriteRenderer; // the hair
    public Socket receivingSocket = null!; // for a wig; a head that wears one takes no shampoo
    public Socket[] interruptingSockets = []; // the sockets of hats: what comes into one of them ends the foam
    public PolygonCollider2D? shapeCollider; // the outline of the foam

    private ParticleSystemEntity? _defaultFoam; // given to the head by content, for shampoo without foam of its own
    private ParticleSystemEntity? _originalFoam; // the foam that was used last: that of a bottle, or the default one
    private ParticleSystemEntity? _foam; // the head's own copy of the original foam; null after a save

    private bool HasHat => Array.Exists(interruptingSockets, socket => socket != null && socket.Count > 0);

    private bool IsFoaming => _foam != null && _foam.IsPlaying;

    // A head without a default foam doesn't foam at all, not even with that of a bottle.
    private bool CanFoam => shampooHandler.particleEntity != null;

    protected override void Start()
    {
        shapeCollider = shapeCollider.OrNone() ?? GetComponent<PolygonCollider2D>();
        _defaultFoam = shampooHandler.particleEntity;
        foreach (Socket socket in interruptingSockets) WhenReceived(socket, _ => StopShampooParticles(instant: true));
        BeforeSave(RinseForSave);
    }

    public bool CanApplyShampoo() => !HasHat && receivingSocket is { Count: 0 };

    public void PlayShampooParticles(ParticleSystemEntity? entity)
    {
        if (!CanFoam || IsFoaming || HasHat) return;
        if (spriteRenderer.OrNone()?.Sprite == null)
        {
            Debug.LogWarning($"{GetType()} null sprite for shampoo shape. PS will not be played!{Name}", this);
            return;
        }
        ParticleSystemEntity foam = CopyFoam(entity.OrNone() ?? _defaultFoam!);
        foam.SetEmissionAndShapeModules(); // foam that has thinned out before would still come out thin
        shampooHandler.particleEntity = foam;
        shampooHandler.PlayParticle(shapeCollider);
        CallLater(nameof(StopShampooParticlesInvoke), SHAMPOO_PS_DURATION);
    }

    /// <summary>Lets the foam thin out.</summary>
    public void StopShampooParticlesInvoke() => StopShampooParticles(instant: false);

    public void StopShampooParticles(bool instant)
    {
        CancelCalls(nameof(StopShampooParticlesInvoke));
        if (_foam == null) return;
        if (instant) StopAllRoutines(); // a slow stop is a routine of this component, and would end the next foam too early
        shampooHandler.StopParticle(instant, this);
    }

    public void CancelStopShampooParticles() => shampooHandler.CancelStopParticle();

    /// <summary>
    /// Gives the head foam of its own, like that of the bottle. The bottle's foam itself would leave with the bottle, and be missing on the
    /// next head.
    /// </summary>
    private ParticleSystemEntity CopyFoam(ParticleSystemEntity original)
    {
        if (_foam != null && _originalFoam == original) return _foam;
        DestroyFoam();
        _originalFoam = original;
        _foam = Clone(original, Transform);
        _foam.GameObject.HideFlags = NEVER_SAVE;
        return _foam;
    }

    /// <summary>
    /// Ends the foam, and goes back to the default one. The copy is never saved, and a head that was saved without any foam couldn't foam
    /// again.
    /// </summary>
    private void RinseForSave()
    {
        StopShampooParticles(instant: true);
        DestroyFoam();
        shampooHandler.particleEntity = _defaultFoam;
    }

    private void DestroyFoam()
    {
        if (_foam != null) Destroy(_foam.GameObject);
        _foam = null;
    }
}
