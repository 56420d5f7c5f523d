using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A hive whose bees, at a tap, fly at the nearest face and redden it. Whoever is carried away in time puzzles them. Then they
/// fly home.
/// </summary>
[Saved]
public class BeeHive : Prop
{
    private const float FLIES_AT = 1.5f; // units a second
    private const float PUZZLED_FOR = 1.5f; // seconds
    private const float AT_A_LOSS_FOR = 1; // seconds
    private const float REDDENS_IN = 0.5f; // seconds

    public Transform beeTransform = null!; // the swarm
    public Color color; // of a stung face
    // Of which the swarm, and those who wonder, are copies.
    public ParticleSystem? beeParticleSystem;
    public ParticleSystem? questionbeeParticleSystem;
    public AudioClip? beesSound;

    private Collider2D? _touchArea;
    private CharacterController? _target;
    private AudioController? _buzzing;
    private ParticleSystem? _swarm;
    private ParticleSystem? _puzzled;
    private Action? _forgetTarget;

    protected override void Start()
    {
        WhenTapped(GetComponentBelow<Clickable>(), Attack);
        BeforeFetching(who =>
        {
            if (who == _target) LoseTarget();
        });
        _buzzing = this.AllocateLoop(beesSound);
        _touchArea = GetComponentBelow<Collider2D>();
        _swarm = CopyOf(beeParticleSystem);
        _puzzled = CopyOf(questionbeeParticleSystem);

        // The child may have left while they were out.
        beeTransform.PositionXY = Transform.PositionXY;
        ResetHive();
    }

    public CharacterController? GetClosestCharacter(CharacterController[] characters) => characters
        .Where(someone => someone.Transform.Parent != null)
        .MinBy(someone => Vector2.Distance(someone.Transform.PositionXY, Transform.PositionXY));

    /// <summary>They have reached the face.</summary>
    public void HandleComplete()
    {
        SpriteRenderer? face = _target.OrNone()?.Head;
        ForgetTarget();
        if (face is not null && SharesNoChannel(face.GetUnlitColor(), color))
            face.TweenColor(color, REDDENS_IN).FlatLightTweenUpdate(face);
        CallLater(nameof(ColorChangedCompleted), REDDENS_IN); // also if that face is gone by then
    }

    public void ColorChangedCompleted() => FlyHome(after: 0);

    public void ResetHive()
    {
        _swarm?.Clear();
        _swarm?.Stop();
        _buzzing?.Stop();
        _puzzled?.Stop();
        _touchArea?.IsEnabled = true;
    }

    private void Attack()
    {
        _target = GetClosestCharacter([.. GameObject.Scene.GetComponents<CharacterController>()]);
        _swarm?.Play();
        _buzzing?.Play();
        _touchArea?.IsEnabled = false;
        if (_target is null)
        {
            _puzzled?.Play();
            CallLater(nameof(ResetHive), AT_A_LOSS_FOR);
            _buzzing?.Stop();
            return;
        }
        Vector3 face = (_target.socketData.face.OrNone()?.Transform ?? _target.Transform).Position;
        FlyTo(face).WhenComplete(HandleComplete);
        _forgetTarget = WhenMoved(_target.GetComponent<Draggable>(), LoseTarget);
    }

    private void LoseTarget()
    {
        _puzzled?.Play();
        beeTransform.KillTweens();
        FlyHome(PUZZLED_FOR);
        ForgetTarget();
    }

    private void ForgetTarget()
    {
        _forgetTarget?.Invoke();
        _forgetTarget = null;
        _target = null;
    }

    private void FlyHome(float after) => FlyTo(Transform.Position, after).WhenComplete(ResetHive);

    private Tween FlyTo(Vector3 place, float after = 0) =>
        beeTransform.TweenPosition(place with { Z = beeTransform.Z }, FLIES_AT, after).SpeedBased().Eased(Ease.Linear);

    private ParticleSystem? CopyOf(ParticleSystem? bees)
    {
        if (bees == null) return null;
        ParticleSystem copy = Clone(bees, beeTransform);
        copy.GameObject.HideFlags = NEVER_SAVE;
        copy.Transform.LocalPosition = Vector3.Zero;
        return copy;
    }

    private static bool SharesNoChannel(Color one, Color other) =>
        (int)(one.R * 255) != (int)(other.R * 255) && (int)(one.G * 255) != (int)(other.G * 255)
        && (int)(one.B * 255) != (int)(other.B * 255);
}
