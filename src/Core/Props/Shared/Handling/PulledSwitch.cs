using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Lets a finger pull a part open or shut, such as a curtain, a hood or a crocodile's jaw. A touch without pulling changes it as well. Once
/// the part has changed, the finger can go on beyond it to slide the room.
/// </summary>
/// <remarks>Several parts may share a state: both halves of a pair of curtains do.</remarks>
[Saved]
public class PulledSwitch : Prop
{
    private const float PULL_DISTANCE = 0.3f; // units: a shorter movement is only a trembling finger
    private const float MEETING_WIDTH = 0.4f; // units from where two curtains meet, within which a finger may mean either

    public ActionGameObjectActivator state = null!;
    public Vector2 way; // the direction that turns the state on; zero for a pair of curtains, which are drawn towards the state's position

    private Clickable _handle = null!;
    private Vector2? _pressedAt; // null once this finger has pulled far enough

    private bool IsCurtain => way == default;

    protected override void Start()
    {
        _handle = GetRequiredComponent<Clickable>();
        WhenPressed(_handle, finger => _pressedAt = finger);
        WhileHeld(_handle, Hold);
        WhenReleased(_handle, Release);
    }

    private void Hold(Vector2 finger)
    {
        Pull(finger);
        bool hasPulled = _pressedAt is null;
        if (hasPulled && IsBeyondAllParts(finger.X)) ManagerRunner.Find<InputManager>()?.LetSlideRoom(_handle);
    }

    private void Release(Vector2 finger)
    {
        Pull(finger);
        bool hasOnlyTouched = _pressedAt is not null;
        if (hasOnlyTouched) Toggle();
    }

    /// <summary>Changes the state if the finger has moved far enough.</summary>
    private void Pull(Vector2 finger)
    {
        if (_pressedAt is not { } start) return;
        float toMeetingPoint = state.Transform.X - start.X; // of a pair of curtains
        Vector2 turningOn = IsCurtain ? new Vector2(MathF.Sign(toMeetingPoint), 0) : way;
        float pulled = Vector2.Dot(finger - start, turningOn);
        if (MathF.Abs(pulled) < PULL_DISTANCE) return;

        // Where two curtains meet, one can't tell which of them the finger means. So any pull opens or shuts them.
        if (IsCurtain && MathF.Abs(toMeetingPoint) < MEETING_WIDTH) Toggle();
        else Change(isOn: pulled > 0);
    }

    private void Change(bool isOn)
    {
        if (state.isOn == isOn) _pressedAt = null;
        else Toggle();
    }

    private void Toggle()
    {
        _pressedAt = null;
        state.ExecuteRevert();
    }

    /// <summary>Whether x is to the left or to the right of all parts that share the state.</summary>
    private bool IsBeyondAllParts(float x)
    {
        Bounds[] parts = [.. Scenes.FindComponents<PulledSwitch>().Where(part => part.state == state)
            .Select(part => part.GetRequiredComponent<Clickable>().clickableCollider.Bounds)];
        return Array.TrueForAll(parts, part => x < part.Min.X) || Array.TrueForAll(parts, part => x > part.Max.X);
    }
}
