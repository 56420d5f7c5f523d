namespace Framework.Extensions;

/// <summary>A head that foams once a bottle of shampoo was held at it. A hat ends that at once.</summary>
[Saved]
public class ShampooReceiver : Prop, IShampooInteractor
{
    public const float SHAMPOO_PS_DURATION = 10; // seconds, before the foam thins out

    public ShapedParticleSystemPlayer shampooHandler = new();
    public SpriteRenderer? spriteRenderer; // the hair
    public Socket receivingSocket = null!; // with something in it, the head takes no shampoo
    public Socket[] interruptingSockets = [];
    public PolygonCollider2D? shapeCollider; // the foam's outline

    private ParticleSystemEntity? _ownFoam;
    private ParticleSystemEntity? _model;
    private ParticleSystemEntity? _authoredFoam;

    private bool IsCovered => Array.Exists(interruptingSockets, socket => socket != null && socket.Count > 0);

    private bool IsFoaming => _ownFoam != null && _ownFoam.IsPlaying;

    protected override void Start()
    {
        shapeCollider = shapeCollider.OrNone() ?? GetComponent<PolygonCollider2D>();
        _authoredFoam = shampooHandler.particleEntity;
        foreach (Socket socket in interruptingSockets) WhenReceived(socket, _ => StopShampooParticles(instant: true));
        BeforeSave(Rinse);
    }

    public bool CanApplyShampoo() => !IsCovered && receivingSocket is { Count: 0 };

    public void PlayShampooParticles(ParticleSystemEntity? entity)
    {
        if (shampooHandler.particleEntity == null || IsFoaming || IsCovered) return;
        if (spriteRenderer.OrNone()?.Sprite == null)
        {
            Debug.LogWarning($"{GetType()} null sprite for shampoo shape. PS will not be played!{Name}", this);
            return;
        }
        shampooHandler.particleEntity = OwnCopyOf(entity.OrNone() ?? _authoredFoam!);
        shampooHandler.particleEntity.SetEmissionAndShapeModules(); // thinning out has changed them
        shampooHandler.PlayParticle(shapeCollider);
        CallLater(nameof(StopShampooParticlesInvoke), SHAMPOO_PS_DURATION);
    }

    public void StopShampooParticlesInvoke() => StopShampooParticles(instant: false);

    public void StopShampooParticles(bool instant)
    {
        CancelCalls(nameof(StopShampooParticlesInvoke));
        if (_ownFoam == null) return;
        if (instant) StopAllRoutines(); // the end of an earlier foam would take the next one with it
        shampooHandler.StopParticle(instant, this);
    }

    public void CancelStopShampooParticles() => shampooHandler.CancelStopParticle();

    // The bottle's own foam would go along with the bottle, and be missing on the next head.
    private ParticleSystemEntity OwnCopyOf(ParticleSystemEntity model)
    {
        if (_ownFoam != null && _model == model) return _ownFoam;
        WipeOff();
        _model = model;
        _ownFoam = Clone(model, Transform);
        _ownFoam.GameObject.HideFlags = NEVER_SAVE;
        return _ownFoam;
    }

    // The copy is not saved, and without any foam the head would never take shampoo again.
    private void Rinse()
    {
        StopShampooParticles(instant: true);
        WipeOff();
        shampooHandler.particleEntity = _authoredFoam;
    }

    private void WipeOff()
    {
        if (_ownFoam != null) Destroy(_ownFoam.GameObject);
        _ownFoam = null;
    }
}
