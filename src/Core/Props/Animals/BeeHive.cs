using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A bee hive. At a tap, its bees fly to the nearest person, redden their face, and fly home. If that person is carried away before the
/// bees arrive, the bees look puzzled for a moment and then fly home.
/// </summary>
[Saved]
public class BeeHive : Prop
{
    private const float FLYING_SPEED = 1.5f; // units a second
    private const float PUZZLED_SECONDS = 1.5f; // when their target has gone
    private const float SEARCH_SECONDS = 1; // when nobody is there from the start
    private const float REDDENING_SECONDS = 0.5f;

    public Transform beeTransform = null!; // flies about, with the swarm around it
    public Color color; // the colour of a stung face
    public ParticleSystem? beeParticleSystem; // the template of the swarm
    public ParticleSystem? questionbeeParticleSystem; // the template of puzzled bees, which have question marks
    public AudioClip? beesSound;

    private Collider2D? _touchArea;
    private CharacterController? _target;
    private AudioController? _buzzing;
    private ParticleSystem? _swarm;
    private ParticleSystem? _puzzledBees;
    private Action? _stopWatchingTarget;

    protected override void Start()
    {
        WhenTapped(GetComponentBelow<Clickable>(), Attack);
        BeforeFetching(person =>
        {
            if (person == _target) LoseTarget(); // a menu or another prop takes the target away
        });
        _buzzing = this.AllocateLoop(beesSound);
        _touchArea = GetComponentBelow<Collider2D>();
        _swarm = CopyOf(beeParticleSystem);
        _puzzledBees = CopyOf(questionbeeParticleSystem);

        // The child may have left the place while the bees were out.
        beeTransform.PositionXY = Transform.PositionXY;
        ResetHive();
    }

    public CharacterController? GetClosestCharacter(CharacterController[] characters) => characters
        .Where(someone => someone.Transform.Parent != null)
        .MinBy(someone => Vector2.Distance(someone.Transform.PositionXY, Transform.PositionXY));

    /// <summary>Stings the target, whose face the bees have reached.</summary>
    public void HandleComplete()
    {
        SpriteRenderer? face = _target.OrNone()?.Head;
        ForgetTarget();
        if (face is not null && !LooksStung(face))
        {
            // The face gets the colour that it has by day, whatever the present light makes of it.
            face.TweenColor(color, REDDENING_SECONDS).FlatLightTweenUpdate(face);
        }
        CallLater(nameof(ColorChangedCompleted), REDDENING_SECONDS); // the bees fly home then, even if there was no face to redden
    }

    /// <summary>Sends the bees home, because the face is red by now.</summary>
    public void ColorChangedCompleted() => FlyHome(delay: 0);

    /// <summary>Ends the attack: the bees are in the hive again, which can be tapped.</summary>
    public void ResetHive()
    {
        _swarm?.Clear();
        _swarm?.Stop();
        _buzzing?.Stop();
        _puzzledBees?.Stop();
        _touchArea?.IsEnabled = true;
    }

    private void Attack()
    {
        _target = GetClosestCharacter([.. GameObject.Scene.GetComponents<CharacterController>()]);
        _swarm?.Play();
        _touchArea?.IsEnabled = false;
        if (_target is null)
        {
            _puzzledBees?.Play();
            CallLater(nameof(ResetHive), SEARCH_SECONDS);
            return;
        }

        _buzzing?.Play();
        Transform face = _target.socketData.face.OrNone()?.Transform ?? _target.Transform;
        FlyTo(face.Position).WhenComplete(HandleComplete);
        _stopWatchingTarget = WhenPickedUp(_target.GetComponent<Draggable>(), LoseTarget);
    }

    /// <summary>Sends the bees home, after a moment in which they look for the person who has gone.</summary>
    private void LoseTarget()
    {
        _puzzledBees?.Play();
        beeTransform.KillTweens();
        FlyHome(PUZZLED_SECONDS);
        ForgetTarget();
    }

    private void ForgetTarget()
    {
        _stopWatchingTarget?.Invoke();
        _stopWatchingTarget = null;
        _target = null;
    }

    private void FlyHome(float delay) => FlyTo(Transform.Position, delay).WhenComplete(ResetHive);

    private Tween FlyTo(Vector3 goal, float delay = 0)
    {
        goal.Z = beeTransform.Z;
        return beeTransform.TweenPosition(goal, FLYING_SPEED, delay).SpeedBased().Eased(Ease.Linear);
    }

    private ParticleSystem? CopyOf(ParticleSystem? template)
    {
        if (template == null) return null;
        ParticleSystem copy = Clone(template, beeTransform);
        copy.GameObject.HideFlags = NEVER_SAVE;
        copy.Transform.LocalPosition = Vector3.Zero;
        return copy;
    }

    /// <summary>
    /// Whether a face shares its red, green or blue with <see cref="color"/>. No skin does, so such a face has been stung before.
    /// </summary>
    private bool LooksStung(SpriteRenderer face)
    {
        Color current = face.GetUnlitColor();
        return IsSame(current.R, color.R) || IsSame(current.G, color.G) || IsSame(current.B, color.B);

        static bool IsSame(float one, float other) => (int)(one * 255) == (int)(other * 255);
    }
}
