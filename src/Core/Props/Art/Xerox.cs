using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A copier. A child puts a sheet of paper on its glass, and each press of its button puts a copy of the sheet into its tray.
/// </summary>
[Saved]
public class Xerox : Prop
{
    /// <summary>The name of the key tag that all paper has.</summary>
    public const string PAPER = "PaperKey";

    public SimpleSpawner? spawner; // makes the copies
    public Socket? socket; // the glass
    public Socket? spawnInSocket; // the tray

    protected override void Start()
    {
        socket.OrNone()?.shouldReceiveSocketHandler += IgnoreSocket;
        WhenGone(() => socket?.shouldReceiveSocketHandler -= IgnoreSocket);
    }

    /// <summary>Copies the sheet on the glass, if there is one.</summary>
    public void CopyObject()
    {
        if (socket is not { Count: > 0 } || spawner == null) return;
        SocketHandlerBase original = socket.Elements[0];
        if (!CheckPapper(original.Transform)) return;
        spawner.SetItem(original.GameObject);
        if (!spawner.TryToSpawn(out GameObject? copy)) return;

        // If the original is just growing, settling or wobbling, the copy would stay in that pose.
        Transform picture = copy.Transform.GetChild(0);
        picture.LocalPosition = Vector3.Zero;
        picture.LocalRotation = Quaternion.Identity;
        picture.LocalScale = Vector3.One;

        // The copy still believes that it lies on the glass, as the original does.
        DraggableSocketHandler sheet = copy.GetRequiredComponent<DraggableSocketHandler>();
        sheet.RemovedFromSocket(socket, setNullParent: true);
        if (spawnInSocket == null) Debug.Log($"ERROR {Transform.Path} has no tray"); // the copy stays where it was made
        else spawnInSocket.TryToReceive(sheet);
    }

    /// <summary>Whether an item is paper, by its key tag.</summary>
    public bool CheckPapper(Transform item) =>
        item.GetComponent<DataHolderKeyTag>()?.GetValue()?.Name.Contains(PAPER) == true;

    /// <summary>Despite its name, this returns whether the glass takes an item. The glass takes only paper.</summary>
    public bool IgnoreSocket(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? drag) =>
        CheckPapper(item.Transform);
}
