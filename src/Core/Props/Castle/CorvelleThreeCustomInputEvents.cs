using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Tells when a finger picks up a thing that somebody in the room may wish for, and when it lets go. A pony then asks for the carrot, for
/// example.
/// </summary>
public class CorvelleThreeCustomInputEvents : Prop
{
    private const int WANTED_LAYER = LayerTable.CHARACTER_INTERACTIVE; // such things are on this layer, and so are people

    public FrameworkEvent OnPointerGot_WantedObject = new();
    public FrameworkEvent OnPointerReleased_WantedObject = new();
    public string ObjectName = ""; // not used

    private InputManager? _fingers;
    private bool _isWantedThingHeld;

    protected override void Start()
    {
        _fingers = ManagerRunner.Find<InputManager>();
        _fingers?.pointerDown += AnswerPress;
        _fingers?.pointerUp += AnswerRelease;
        WhenGone(() =>
        {
            _fingers?.pointerDown -= AnswerPress;
            _fingers?.pointerUp -= AnswerRelease;
        });
        BeforeSave(TellOfRelease); // a save makes fingers let go without lifting them
    }

    private static bool IsWanted(IInput? held)
    {
        if (held is not Draggable thing || thing == null) return false;
        return thing.GameObject.Layer == WANTED_LAYER && thing.GetComponent<CharacterController>() is null;
    }

    private void AnswerPress(Vector2 position, int pointerID, int pointerIndex)
    {
        if (!_fingers!.InputData.Values.Any(IsWanted)) return;
        _isWantedThingHeld = true;
        OnPointerGot_WantedObject.Invoke();
    }

    private void AnswerRelease(Vector2 position, int pointerID, int pointerIndex) => TellOfRelease();

    private void TellOfRelease()
    {
        if (!_isWantedThingHeld) return;
        _isWantedThingHeld = false;
        OnPointerReleased_WantedObject.Invoke();
    }
}
