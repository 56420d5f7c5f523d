namespace Framework.Core;

/// <summary>A parcel with toys that the child has ordered in the pretend shop. When it opens, they fall out.</summary>
public class DraggablesTruckBox : StreetTruckBox
{
    private const float SECONDS_UNTIL_EMPTY = 1; // after the parcel opens

    private readonly List<GameObject> _toys = []; // their templates
    private SaveManager _saveManager = null!;
    private RoomManager _roomManager = null!;

    public DraggablesTruckBoxInfo? draggablesTruckBoxInfo { get; private set; }

    /// <summary>Puts a toy into the parcel.</summary>
    /// <param name="item">The toy's template.</param>
    public void AddItemToInstatiateList(GameObject item) => _toys.Add(item);

    public override void DropBoxFromTruck(TruckBoxInfo info)
    {
        draggablesTruckBoxInfo = (DraggablesTruckBoxInfo)info;
        DropAndShake(ShakeAnimation_OnComplete);
    }

    // A tap does nothing: the parcel opens by itself.
    public override void OnTapped(UpInputData inputData) => draggable?.onPointerTap -= OnTapped;

    public void ShakeAnimation_OnComplete()
    {
        InvokeOpenEvent();
        CallLater(nameof(InstantiateUpdateStatusAndDestroy), SECONDS_UNTIL_EMPTY);
    }

    /// <summary>Replaces the parcel by the toys that were in it. The next save of the room notes them as delivered.</summary>
    public void InstantiateUpdateStatusAndDestroy()
    {
        InitManagers(ManagerRunner.FindManagerRunner()!);
        GameObject? ground = Transform.Parent?.GameObject;
        this.SetNullParent(); // leaves the ground, or the toys would step aside from the parcel
        foreach (GameObject template in _toys)
        {
            if (InstantiateItem(template, ground) is not { } toy)
            {
                Debug.LogWarning($"{GetType()} can not instantiate {template.Name}!", this);
                continue;
            }
            KeyTag tag = DraggablesTruckLoad.TagOf(toy)!;
            _roomManager.CurrentRoom!.RoomSaver.WithNextSave.Add(() => _saveManager.SetDeliveredStatus(tag, delivered: true));
        }
        DestroyNow(GameObject);
    }

    public void InitManagers(ManagerRunner runner)
    {
        _saveManager = runner.GetManager<SaveManager>()!;
        _roomManager = runner.GetManager<RoomManager>()!;
    }

    /// <summary>Creates a toy where the parcel is.</summary>
    /// <param name="parent">
    /// What the parcel stands on. It is null if a finger carries the parcel, and then the toy falls from there.
    /// </param>
    public GameObject? InstantiateItem(GameObject template, GameObject? parent)
    {
        if (template == null) return null;
        GameObject toy = Clone(template, Transform.Position, Quaternion.Identity, parent?.Transform);
        if (parent is null) Scenes.Move(toy, _roomManager.CurrentRoom!.SaveScene);
        toy.GetComponent<Draggable>()?.ComeDown();
        return toy;
    }
}
