namespace Framework.Core;

/// <summary>A parcel out of which the bought things fall.</summary>
public class DraggablesTruckBox : StreetTruckBox
{
    private const float EMPTIES_AFTER = 1; // seconds

    private readonly List<GameObject> _draggablesToInstantiate = [];
    private SaveManager _saveManager = null!;
    private RoomManager _roomManager = null!;

    public DraggablesTruckBoxInfo? draggablesTruckBoxInfo { get; private set; }

    public void AddItemToInstatiateList(GameObject item) => _draggablesToInstantiate.Add(item);

    public override void DropBoxFromTruck(TruckBoxInfo info)
    {
        draggablesTruckBoxInfo = (DraggablesTruckBoxInfo)info;
        DropAndShake(ShakeAnimation_OnComplete);
    }

    public override void OnTapped(UpInputData inputData) => draggable?.onPointerTap -= OnTapped;

    public void ShakeAnimation_OnComplete()
    {
        InvokeOpenEvent();
        CallLater(nameof(InstantiateUpdateStatusAndDestroy), EMPTIES_AFTER);
    }

    public void InstantiateUpdateStatusAndDestroy()
    {
        InitManagers(ManagerRunner.FindManagerRunner()!);
        GameObject? ground = Transform.Parent?.GameObject;
        this.SetNullParent(); // or what was in it would step aside from it
        foreach (GameObject template in _draggablesToInstantiate)
        {
            if (InstantiateItem(template, ground) is not { } item)
            {
                Debug.LogWarning($"{GetType()} can not instantiate {template.Name}!", this);
                continue;
            }
            KeyTag ware = DraggablesTruckLoad.TagOf(item)!;
            _roomManager.CurrentRoom!.RoomSaver.WithNextSave.Add(() => _saveManager.SetDeliveredStatus(ware, delivered: true));
        }
        DestroyNow(GameObject);
    }

    public void InitManagers(ManagerRunner runner)
    {
        _saveManager = runner.GetManager<SaveManager>()!;
        _roomManager = runner.GetManager<RoomManager>()!;
    }

    /// <param name="template">The thing to make, where the box is.</param>
    /// <param name="parent">What the box stands on; none while it is carried, and the thing falls from there.</param>
    public GameObject? InstantiateItem(GameObject template, GameObject? parent)
    {
        if (template == null) return null;
        GameObject item = Clone(template, Transform.Position, Quaternion.Identity, parent?.Transform);
        if (parent is null) Scenes.Move(item, _roomManager.CurrentRoom!.SaveScene);
        item.GetComponent<Draggable>()?.ComeDown();
        return item;
    }
}
