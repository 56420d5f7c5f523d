namespace Framework.Core;

/// <summary>A parcel with toys that the child has ordered in the pretend shop. When it opens, they fall out.</summary>
public class DraggablesTruckBox : StreetTruckBox
{
    private const float SECONDS_UNTIL_TOYS_FALL = 1; // from when the parcel opens

    private readonly List<GameObject> _toyTemplates = [];
    private SaveManager _saveManager = null!; // set by InitManagers, as is the next one
    private RoomManager _roomManager = null!;

    /// <summary>Where the toys come from. Null before the parcel is thrown off the truck.</summary>
    public DraggablesTruckBoxInfo? draggablesTruckBoxInfo { get; private set; }

    /// <summary>Puts a toy into the parcel.</summary>
    /// <param name="item">The toy's template.</param>
    public void AddItemToInstatiateList(GameObject item) => _toyTemplates.Add(item);

    public override void DropBoxFromTruck(TruckBoxInfo info)
    {
        draggablesTruckBoxInfo = (DraggablesTruckBoxInfo)info;
        DropAndShake(ShakeAnimation_OnComplete);
    }

    // This parcel opens by itself, and a tap has no effect. So there is no need to hear of another one.
    public override void OnTapped(UpInputData inputData) => draggable?.onPointerTap -= OnTapped;

    /// <summary>Opens the parcel after it was shaken.</summary>
    public void ShakeAnimation_OnComplete()
    {
        InvokeOpenEvent();
        CallLater(nameof(InstantiateUpdateStatusAndDestroy), SECONDS_UNTIL_TOYS_FALL);
    }

    /// <summary>Replaces the parcel by the toys that were in it.</summary>
    public void InstantiateUpdateStatusAndDestroy()
    {
        InitManagers(ManagerRunner.FindManagerRunner()!);
        GameObject? ground = Transform.Parent?.GameObject;
        Transform.SetParent(null); // takes the parcel off the ground. Otherwise the toys would make way for it.
        foreach (GameObject template in _toyTemplates)
        {
            if (InstantiateItem(template, ground) is not { } toy)
            {
                Debug.LogWarning($"{GetType()} can not instantiate {template.Name}!", this);
                continue;
            }
            CountAsDelivered(toy);
        }
        DestroyNow(GameObject);
    }

    /// <summary>Finds the managers. Call this before <see cref="InstantiateItem"/>.</summary>
    public void InitManagers(ManagerRunner runner)
    {
        _saveManager = runner.GetManager<SaveManager>()!;
        _roomManager = runner.GetManager<RoomManager>()!;
    }

    /// <summary>Creates a toy where the parcel is.</summary>
    /// <param name="parent">
    /// What the parcel stands on. It is null if a finger carries the parcel, and then the toy falls from there.
    /// </param>
    /// <returns>Null if the template is missing.</returns>
    public GameObject? InstantiateItem(GameObject template, GameObject? parent)
    {
        if (template == null) return null;
        GameObject toy = Clone(template, Transform.Position, Quaternion.Identity, parent?.Transform);
        if (parent is null) Scenes.Move(toy, _roomManager.CurrentRoom!.SaveScene);
        toy.GetComponent<Draggable>()?.ComeDown();
        return toy;
    }

    /// <summary>
    /// Notes that a toy was delivered, as soon as the room is saved with the toy in it. If the game ends before, another truck brings it.
    /// </summary>
    private void CountAsDelivered(GameObject toy)
    {
        KeyTag tag = DraggablesTruckLoad.TagOf(toy)!; // toys that can be ordered have one
        _roomManager.CurrentRoom!.RoomSaver.WithNextSave.Add(() => _saveManager.SetDeliveredStatus(tag, delivered: true));
    }
}
