using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Tells when a finger picks up something that somebody wishes for, and when it lets go: a carrot, for a pony.</summary>
public class CorvelleThreeCustomInputEvents : Prop
{
    private const int WANTED = LayerTable.CHARACTER_INTERACTIVE; // the layer of such things

    public FrameworkEvent OnPointerGot_WantedObject = new();
    public FrameworkEvent OnPointerReleased_WantedObject = new();
    public string ObjectName = ""; // not read

    private InputManager? inputManager;
    private bool hasFingerObject;

    protected override void Start()
    {
        inputManager = ManagerRunner.Find<InputManager>();
        inputManager?.pointerDown += InputManager_pointerDown;
        inputManager?.pointerUp += InputManager_pointerUp;
        WhenGone(() =>
        {
            inputManager?.pointerDown -= InputManager_pointerDown;
            inputManager?.pointerUp -= InputManager_pointerUp;
        });
        BeforeSave(EndWish); // every finger has been emptied without being lifted
    }

    // People are on that layer, too.
    private static bool IsWanted(IInput? held) => held is Draggable thing && thing.GetType() == typeof(Draggable) &&
        thing != null && thing.GameObject.Layer == WANTED && thing.GetComponent<CharacterController>() is null;

    private void InputManager_pointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        if (!inputManager!.InputData.Values.Any(IsWanted)) return;
        hasFingerObject = true;
        OnPointerGot_WantedObject.Invoke();
    }

    private void InputManager_pointerUp(Vector2 position, int pointerID, int pointerIndex) => EndWish();

    private void EndWish()
    {
        if (!hasFingerObject) return;
        hasFingerObject = false;
        OnPointerReleased_WantedObject.Invoke();
    }
}
