using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Curtains, a hood or a jaw: they go the way that a finger pulls them, and to the other one at a touch alone. A finger that has done
/// that and goes on beyond them slides the room.
/// </summary>
[Saved]
public class PulledSwitch : Prop
{
    // Units; less is a trembling finger, and where two curtains meet.
    private const float PULL = 0.3f;
    private const float BETWEEN = 0.4f;

    public ActionGameObjectActivator state = null!;
    public Vector2 way; // that turns it on; none for a pair of curtains, which meet at the state's place

    private Clickable _handle = null!;
    private Vector2? _pressedAt; // until it has answered that finger

    protected override void Start()
    {
        _handle = GetRequiredComponent<Clickable>();
        WhenPressed(_handle, finger => _pressedAt = finger);
        WhenHeld(_handle, Hold);
        WhenReleased(_handle, LetGo);
    }

    private void Hold(Vector2 finger)
    {
        Pull(finger);
        if (_pressedAt is null && IsBeyondAllParts(finger.X)) ManagerRunner.Find<InputManager>()?.LetSlideRoom(_handle);
    }

    private void Pull(Vector2 finger)
    {
        if (_pressedAt is not { } start) return;
        float aside = state.Transform.X - start.X;
        float pulled = Vector2.Dot(finger - start, way == default ? new Vector2(MathF.Sign(aside), 0) : way);
        if (MathF.Abs(pulled) < PULL) return;
        if (way == default && MathF.Abs(aside) < BETWEEN) Change(); // either one may be meant
        else Change(isOn: pulled > 0);
    }

    private bool IsBeyondAllParts(float x)
    {
        Bounds[] parts = [.. Scenes.FindComponents<PulledSwitch>().Where(part => part.state == state)
            .Select(part => part.GetRequiredComponent<Clickable>().clickableCollider.Bounds)];
        return Array.TrueForAll(parts, part => x < part.Min.X) || Array.TrueForAll(parts, part => x > part.Max.X);
    }

    private void LetGo(Vector2 finger)
    {
        Pull(finger);
        if (_pressedAt is not null) Change();
    }

    private void Change(bool? isOn = null)
    {
        _pressedAt = null;
        if (state.isOn != isOn) state.ExecuteRevert();
    }
}
