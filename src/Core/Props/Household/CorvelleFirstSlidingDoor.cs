using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The sliding door of a cupboard, which each press opens or shuts. Until it is fully open, no finger reaches what is behind it.
/// </summary>
public class CorvelleFirstSlidingDoor : Prop
{
    private const float SLIDE_SECONDS = 1;

    // Units by which the sockets are moved down while the door covers them, so that no finger finds them or what is in them.
    private const float OUT_OF_REACH = 100;

    public Vector2 offset; // local position of the shut door, in units; the open one is at zero
    public bool isOpen = true; // not saved: at each visit, the door begins as content sets this
    public List<Transform> socks = []; // the sockets behind the door; their positions are saved

    private readonly ActionModuleTransformPosition _slide = new(); // executed, it shuts the door

    private BoxCollider2D TouchArea => GetComponent<BoxCollider2D>()!;

    protected override void Start()
    {
        _slide.type = ActionModule.PosRotType.Local;
        _slide.offset = offset;
        WhenPressed(GetComponent<Clickable>(), OpenOrShut);
        _slide.OnExecuteStart += () => EndPress(areSocketsInReach: false); // as soon as the door begins to shut
        _slide.OnRevertEnd += () => EndPress(areSocketsInReach: true); // only when the door is open

        Transform.LocalXY = isOpen ? Vector2.Zero : offset;
        EndPress(areSocketsInReach: isOpen);
    }

    private void OpenOrShut()
    {
        TouchArea.IsEnabled = false; // until EndPress
        isOpen = !isOpen;
        if (isOpen) _slide.Revert(Transform, SLIDE_SECONDS, outDelay: 0);
        else _slide.Execute(Transform, SLIDE_SECONDS, inDelay: 0);
    }

    /// <summary>Lets the door be pressed again, and moves the sockets behind it into reach of fingers or out of it.</summary>
    private void EndPress(bool areSocketsInReach)
    {
        TouchArea.IsEnabled = true;
        foreach (Transform socket in socks)
        {
            bool isInReach = socket.LocalY >= -OUT_OF_REACH / 2;
            if (isInReach && !areSocketsInReach) socket.LocalY -= OUT_OF_REACH;
            else if (!isInReach && areSocketsInReach) socket.LocalY += OUT_OF_REACH;
        }
    }
}
