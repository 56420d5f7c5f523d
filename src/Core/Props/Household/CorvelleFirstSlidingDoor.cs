using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The sliding door of a cupboard, which each press opens or shuts. Until it is fully open, no finger reaches what is behind it.
/// </summary>
public class CorvelleFirstSlidingDoor : Prop
{
    private const float SLIDE_SECONDS = 1;
    private const float OUT_OF_REACH = 100; // units: how far the sockets are moved down while the door covers them

    public Vector2 offset; // local position of the shut door, in units; the open one is at zero
    public bool isOpen = true;
    public List<Transform> socks = []; // the sockets behind the door

    private readonly ActionModuleTransformPosition _slide = new(); // executed, it shuts the door

    private BoxCollider2D TouchArea => GetComponent<BoxCollider2D>()!;

    protected override void Start()
    {
        _slide.type = ActionModule.PosRotType.Local;
        _slide.offset = offset;
        WhenPressed(GetComponent<Clickable>(), OpenOrShut);
        _slide.OnExecuteStart += CoverSockets;
        _slide.OnRevertEnd += UncoverSockets;

        // The sockets are saved where they were, but this component isn't: at each visit, the door begins open.
        Transform.LocalXY = isOpen ? Vector2.Zero : offset;
        if (isOpen) UncoverSockets();
        else CoverSockets();
    }

    private void OpenOrShut()
    {
        TouchArea.IsEnabled = false;
        isOpen = !isOpen;
        if (isOpen) _slide.Revert(Transform, SLIDE_SECONDS, 0);
        else _slide.Execute(Transform, SLIDE_SECONDS, 0);
    }

    /// <summary>Moves the sockets out of reach. The door begins to shut, and can be pressed again.</summary>
    private void CoverSockets()
    {
        TouchArea.IsEnabled = true;
        foreach (Transform socket in socks)
        {
            if (!IsOutOfReach(socket)) socket.LocalY -= OUT_OF_REACH;
        }
    }

    /// <summary>Moves the sockets back. The door is open, and can be pressed again.</summary>
    private void UncoverSockets()
    {
        TouchArea.IsEnabled = true;
        foreach (Transform socket in socks)
        {
            if (IsOutOfReach(socket)) socket.LocalY += OUT_OF_REACH;
        }
    }

    private static bool IsOutOfReach(Transform socket) => socket.LocalY < -OUT_OF_REACH / 2;
}
