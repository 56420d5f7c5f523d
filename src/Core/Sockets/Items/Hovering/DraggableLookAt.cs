using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Turns a tool towards the socket over which a finger drags it, with a sound and particles. A hair dryer, for example, turns towards a
/// head and blows. This only happens over sockets that never take the tool. Over several of them, the tool turns to the one that it came to
/// last.
/// </summary>
[Saved]
public class DraggableLookAt : Behaviour
{
    public Transform? sprites; // the picture that turns, drawn facing right; by default the first child
    public AudioClip? sound;
    public ParticleSystemEntity? particleEntity;
    public float clampMinDegrees = -90; // how far the tool may look down; it is mirrored to look left, so up stays up
    public float clampMaxDegrees = 90; // how far the tool may look up
    public float animateSpeed = 12; // the picture turns each second by this many times the angle that is left

    private readonly ActionModuleParticleSystemControl _particleSystemController = new();
    private readonly HeldOver _targets = new(); // the sockets over which the tool is held
    private Draggable? _draggable;
    private DraggableSocketHandler? _handler;
    private ModuleDraggableLookAt? _turning; // turns the picture a little further at each call
    private AudioController? _audioController;

    protected override void Start()
    {
        _draggable = GetComponent<Draggable>();
        _handler = GetComponent<DraggableSocketHandler>();
        sprites = sprites.OrNone() ?? Transform.Children.FirstOrDefault();
        if (FindMissingPart() is { } missing)
        {
            Debug.LogWarning($"{GetType().Name} could not find {missing} on {Name}", this);
            return;
        }
        _audioController = this.AllocateHere(sound);
        _turning = new ModuleDraggableLookAt(animateSpeed);
        ToggleEvents(true);
    }

    protected override void WhenDestroyed() => ToggleEvents(false);

    /// <summary>Begins to listen to the tool, or stops listening.</summary>
    public virtual void ToggleEvents(bool add)
    {
        if (_handler is null) return;
        if (add)
        {
            _handler.onOverSocketDrag += DraggableSocketHandler_OnOverSocketDrag;
            _handler.onOverSocketExit += Draggable_OnOverSocketExit;
            _draggable?.onPointerUp += Draggable_OnPointerUp;
        }
        else
        {
            _handler.onOverSocketDrag -= DraggableSocketHandler_OnOverSocketDrag;
            _handler.onOverSocketExit -= Draggable_OnOverSocketExit;
            _draggable?.onPointerUp -= Draggable_OnPointerUp;
        }
    }

    /// <summary>Turns the tool towards a target for one frame, and starts the sound and the particles.</summary>
    public void ExecuteModules(Component lookTarget)
    {
        PlaySound();
        StartParticles();
        _turning?.LookAt(lookTarget, sprites!, new Vector2(clampMinDegrees, clampMaxDegrees));
    }

    /// <summary>Turns the tool back, and stops the sound and the particles.</summary>
    public void StopModules()
    {
        StopSound();
        StopParticles();
        _turning?.StopLookAt();
    }

    public void PlaySound()
    {
        if (_audioController.OrNone() is { IsPlaying: false } audio) audio.Play();
    }

    public void StopSound() => _audioController.OrNone()?.Stop();

    public void StartParticles()
    {
        // IsEmitting is false while the last particles still fly, so that a tool can start again at once.
        if (particleEntity.OrNone() is { IsEmitting: false } particles)
            _particleSystemController.Execute(particles.Transform, duration: 0, inDelay: 0);
    }

    public void StopParticles()
    {
        // IsEmitting doesn't matter here. It is still false in the frame in which the particles are started.
        if (particleEntity.OrNone() is { } particles) _particleSystemController.Revert(particles.Transform, duration: 0, outDelay: 0);
    }

    protected virtual void DraggableSocketHandler_OnOverSocketDrag(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!OnlyHoversOver(socket)) return;
        _targets.Enter(socket.Transform);
        if (_targets.Current == socket.Transform) ExecuteModules(socket);
    }

    protected virtual void Draggable_OnOverSocketExit(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!OnlyHoversOver(socket)) return;
        _targets.Exit(socket.Transform);
        if (_targets.Current is null) StopModules();
    }

    // Somebody may go away while the tool is held over them. The tool is then never told that it has left them, and would blow for ever.
    private void Draggable_OnPointerUp(UpInputData inputData)
    {
        if (_targets.End()) StopModules();
    }

    /// <summary>Returns the name of something that the tool needs and doesn't have, or null if it has everything.</summary>
    private string? FindMissingPart()
    {
        if (_draggable is null) return "a draggable component";
        if (_handler is null) return "a draggable socket handler component";
        return sprites is null ? "Sprites GO" : null;
    }

    /// <summary>Returns whether a socket is one that the tool works over, and that never takes the tool.</summary>
    private bool OnlyHoversOver(SocketBase socket) => _handler!.HasTag(socket.tags) is { hoverOnly: true };
}
