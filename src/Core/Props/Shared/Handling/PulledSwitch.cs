using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Curtains, a hood or a jaw: they go the way that a finger pulls them, and to the other one at a touch alone.</summary>
[Saved]
public class PulledSwitch : Prop
{
    private const float PULL = 0.3f, BETWEEN = 0.4f; // units; less is a trembling finger, and where two curtains meet

    public ActionGameObjectActivator state = null!;
    public Vector2 way; // that turns it on; none for a pair of curtains, which meet at the state's place

    private Vector2? _pressedAt; // until it has answered that finger

    protected override void Start()
    {
        Clickable handle = GetRequiredComponent<Clickable>();
        WhenPressed(handle, finger => _pressedAt = finger);
        WhenHeld(handle, Pull);
        WhenReleased(handle, LetGo);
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
