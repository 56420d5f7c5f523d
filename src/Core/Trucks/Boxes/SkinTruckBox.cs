namespace Framework.Core;

/// <summary>
/// A parcel with new looks (skins) for the furniture of one room. When it opens, it takes the child to that room, where its contents are
/// unpacked.
/// </summary>
[Saved]
public class SkinTruckBox : StreetTruckBox
{
    private const float SECONDS_BETWEEN_TRIES = 1; // to open the parcel while the child is busy

    public string? id = ""; // only the save format asks for it
    public string? room = ""; // the room that shows the button for skins from then on
    public Sprite[]? icons = []; // only the save format asks for them

    private SkinTruckBoxInfo? _contents; // null before the parcel is thrown off the truck, and once it is open

    protected override void Start()
    {
        base.Start();

        // On the truck, the parcel neither falls nor answers fingers.
        draggable?.IsEnabled = false;
        rigidbody?.BodyType = BodyType2D.Kinematic;
    }

    public override void DropBoxFromTruck(TruckBoxInfo info)
    {
        _contents = (SkinTruckBoxInfo)info;
        DropAndShake(ShakeComplete);
    }

    /// <summary>Opens the parcel as soon as the child isn't busy any more, because it takes them to another room.</summary>
    public void ShakeComplete()
    {
        if (ManagerRunner.Find<DailyGiftManager>() is { HasToWait: true }) CallLater(nameof(ShakeComplete), SECONDS_BETWEEN_TRIES);
        else OnTapped(default);
    }

    /// <summary>Opens the parcel and takes the child to its room.</summary>
    public override void OnTapped(UpInputData inputData)
    {
        if (_contents is null) return;
        if (ManagerRunner.Find<SkinsManager>() is not { SkinUnboxAnimationHandler: { } unboxing } skins) return;
        SkinTruckBoxInfo delivery = _contents with { unboxTruckSkinIcon = GetComponentBelow<SpriteRenderer>()?.Sprite };
        _contents = null;
        Destroy(GameObject);
        unboxing.GoToRoomAndCollectSkins(delivery);
        skins.SaveLastReceivedRoom(room);
        InvokeOpenEvent();
    }
}
