using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A copier: only paper lies on its glass, and its tray gets a copy of the first sheet there.</summary>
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

    public void CopyObject()
    {
        if (socket is not { Count: > 0 } || spawner == null || !CheckPapper(socket.Elements[0].Transform)) return;
        spawner.SetItem(socket.Elements[0].GameObject);
        if (!spawner.TryToSpawn(out GameObject? copy)) return;

        // The first sheet may just be growing back, settling or wobbling, and the copy would stay as it was then.
        Transform picture = copy.Transform.GetChild(0);
        picture.LocalPosition = Vector3.Zero;
        picture.LocalRotation = Quaternion.Identity;
        picture.LocalScale = Vector3.One;

        DraggableSocketHandler sheet = copy.GetRequiredComponent<DraggableSocketHandler>();
        sheet.RemovedFromSocket(socket, setNullParent: true);
        if (spawnInSocket == null) Debug.Log($"ERROR {Transform.Path} has no tray"); // the copy stays where it was made
        else spawnInSocket.TryToReceive(sheet);
    }

    public bool CheckPapper(Transform item) =>
        item.GetComponent<DataHolderKeyTag>()?.GetValue()?.Name.Contains(PAPER) == true;

    /// <summary>Whether the glass takes it.</summary>
    public bool IgnoreSocket(SocketHandlerBase item, ZoneEventData? zone, DraggableEventData? drag) =>
        CheckPapper(item.Transform);
}
