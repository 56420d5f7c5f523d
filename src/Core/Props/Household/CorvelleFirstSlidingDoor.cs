using Framework.Actions;

namespace Framework.Custom;

/// <summary>A door that slides shut or open at each press; what is behind it is out of reach until it is fully open.</summary>
public class CorvelleFirstSlidingDoor : Prop
{
    private const float SLIDE_SECONDS = 1;
    private const float OUT_OF_REACH = 100; // units down

    public Vector2 offset; // the shut door's local position; open, it is at zero
    public bool isOpen = true;
    public List<Transform> socks = []; // the sockets behind it

    private readonly ActionModuleTransformPosition actionModule = new();

    private BoxCollider2D Handle => GetComponent<BoxCollider2D>()!;

    protected override void Start()
    {
        actionModule.type = ActionModule.PosRotType.Local;
        actionModule.offset = offset;
        WhenPressed(GetComponent<Clickable>(), Slide);
        actionModule.OnExecuteStart += ActionModule_OnExecuteStart;
        actionModule.OnRevertEnd += ActionModule_OnRevertEnd;

        // Its parts come back as they were saved, while it starts afresh.
        Transform.LocalXY = isOpen ? Vector2.Zero : offset;
        if (isOpen) ActionModule_OnRevertEnd();
        else ActionModule_OnExecuteStart();
    }

    private static bool IsDown(Transform socket) => socket.LocalY < -OUT_OF_REACH / 2;

    private void Slide()
    {
        Handle.IsEnabled = false;
        isOpen = !isOpen;
        if (isOpen) actionModule.Revert(Transform, SLIDE_SECONDS, 0);
        else actionModule.Execute(Transform, SLIDE_SECONDS, 0);
    }

    private void ActionModule_OnExecuteStart()
    {
        Handle.IsEnabled = true;
        MoveSocketsDown();
    }

    private void ActionModule_OnRevertEnd()
    {
        Handle.IsEnabled = true;
        MoveSocketsUp();
    }

    private void MoveSocketsDown()
    {
        foreach (Transform socket in socks.Where(socket => !IsDown(socket))) socket.LocalY -= OUT_OF_REACH;
    }

    private void MoveSocketsUp()
    {
        foreach (Transform socket in socks.Where(IsDown)) socket.LocalY += OUT_OF_REACH;
    }
}
