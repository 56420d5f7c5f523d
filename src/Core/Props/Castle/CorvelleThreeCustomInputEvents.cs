using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Tells when a finger picks up a thing that somebody in the room may wish for, and when the finger lets go. With this, a pony can ask for
/// a carrot that is carried about.
/// </summary>
public class CorvelleThreeCustomInputEvents : Prop
{
    private const int WANTED_LAYER = LayerTable.CHARACTER_INTERACTIVE; // the layer of all things that somebody may wish for, and of people

    public FrameworkEvent OnPointerGot_WantedObject = new();
    public FrameworkEvent OnPointerReleased_WantedObject = new();
    public string ObjectName = ""; // nothing reads this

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
        BeforeSave(TellOfRelease); // a save makes all fingers let go, but pointerUp is raised only when a finger is lifted
    }

    private static bool IsWanted(IInput? held)
    {
        if ((held as Draggable).OrNone() is not { } thing) return false;
        bool isPerson = thing.GetComponent<CharacterController>() is not null;
        return thing.GameObject.Layer == WANTED_LAYER && !isPerson;
    }

    private void AnswerPress(Vector2 position, int pointerID, int pointerIndex)
    {
        if (!_fingers!.InputData.Values.Any(IsWanted)) return;
        _isWantedThingHeld = true;
        OnPointerGot_WantedObject.Invoke();
    }

    // Any finger that is lifted counts, even if another one still holds the wanted thing.
    private void AnswerRelease(Vector2 position, int pointerID, int pointerIndex) => TellOfRelease();

    private void TellOfRelease()
    {
        if (!_isWantedThingHeld) return;
        _isWantedThingHeld = false;
        OnPointerReleased_WantedObject.Invoke();
    }
}
