using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A hair dryer that turns to a head and blows, while it is dragged over a socket that it only hovers over.</summary>
[Saved]
public class DraggableLookAt : Behaviour
{
    public Transform? sprites; // what turns, drawn facing right; by default its first child
    public AudioClip? sound;
    public ParticleSystemEntity? particleEntity;
    public float clampMinDegrees = -90;
    public float clampMaxDegrees = 90;
    public float animateSpeed = 12;

    private readonly ActionModuleParticleSystemControl _particleSystemController = new();
    private readonly HeldOver _heads = new();
    private Draggable? _draggable;
    private DraggableSocketHandler? draggableSocketHandler;
    private ModuleDraggableLookAt? lookAtModule;
    private AudioController? _audioController;

    protected override void Start()
    {
        _draggable = GetComponent<Draggable>();
        draggableSocketHandler = GetComponent<DraggableSocketHandler>();
        sprites = sprites.OrNone() ?? Transform.Children.FirstOrDefault();
        string? missing = _draggable is null ? "a draggable component"
            : draggableSocketHandler is null ? "a draggable socket handler component"
            : sprites is null ? "Sprites GO"
            : null;
        if (missing is not null)
        {
            Debug.LogWarning($"{GetType().Name} could not find {missing} on {Name}", this);
            return;
        }
        _audioController = this.AllocateHere(sound);
        lookAtModule = new ModuleDraggableLookAt(animateSpeed);
        ToggleEvents(true);
    }

    protected override void WhenDestroyed() => ToggleEvents(false);

    public virtual void ToggleEvents(bool add)
    {
        if (draggableSocketHandler is null) return;
        if (add)
        {
            draggableSocketHandler.onOverSocketDrag += DraggableSocketHandler_OnOverSocketDrag;
            draggableSocketHandler.onOverSocketExit += Draggable_OnOverSocketExit;
            _draggable?.onPointerUp += Draggable_OnPointerUp;
        }
        else
        {
            draggableSocketHandler.onOverSocketDrag -= DraggableSocketHandler_OnOverSocketDrag;
            draggableSocketHandler.onOverSocketExit -= Draggable_OnOverSocketExit;
            _draggable?.onPointerUp -= Draggable_OnPointerUp;
        }
    }

    /// <summary>One frame of looking.</summary>
    public void ExecuteModules(Component lookTarget)
    {
        PlaySound();
        StartParticles();
        lookAtModule?.LookAt(lookTarget, sprites!, new Vector2(clampMinDegrees, clampMaxDegrees));
    }

    public void StopModules()
    {
        StopSound();
        StopParticles();
        lookAtModule?.StopLookAt();
    }

    public void PlaySound()
    {
        if (_audioController.OrNone() is { IsPlaying: false } audio) audio.Play();
    }

    // Also one that is hidden just now.
    public void StopSound() => _audioController.OrNone()?.Stop();

    // Emitting, not playing: with the last puffs still in the air it must be able to blow again.
    public void StartParticles()
    {
        if (particleEntity.OrNone() is { IsEmitting: false }) _particleSystemController.Execute(particleEntity!.Transform, 0, 0);
    }

    // Also when they have yet to begin: a start in this frame would go on for ever.
    public void StopParticles()
    {
        if (particleEntity != null) _particleSystemController.Revert(particleEntity.Transform, 0, 0);
    }

    protected virtual void DraggableSocketHandler_OnOverSocketDrag(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!OnlyHoversOver(socket)) return;
        _heads.Come(socket.Transform);
        if (_heads.Current == socket.Transform) ExecuteModules(socket);
    }

    protected virtual void Draggable_OnOverSocketExit(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!OnlyHoversOver(socket)) return;
        _heads.Leave(socket.Transform);
        if (_heads.Current is null) StopModules();
    }

    // Whoever has gone away under it is never left: it would blow for good.
    private void Draggable_OnPointerUp(UpInputData inputData)
    {
        if (_heads.End()) StopModules();
    }

    private bool OnlyHoversOver(SocketBase socket) => draggableSocketHandler!.HasTag(socket.tags) is { hoverOnly: true };
}
