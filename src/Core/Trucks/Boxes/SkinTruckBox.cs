namespace Framework.Core;

/// <summary>
/// A parcel with new looks (skins) for the furniture of one room. When it opens, it takes the child to that room, where its contents are
/// unpacked.
/// </summary>
[Saved]
public class SkinTruckBox : StreetTruckBox
{
    private const float SECONDS_BETWEEN_TRIES = 1; // to open the parcel, until the child isn't busy any more

    public string? id = ""; // only the save format asks for it
    public string? room = ""; // not that of the furniture, but one that shows the button for skins once the parcel was opened
    public Sprite[]? icons = []; // only the save format asks for them

    // Null before the parcel is thrown off the truck, and once it is open. A parcel in the street is never saved.
    private SkinTruckBoxInfo? _contents;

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
        else Open();
    }

    public override void OnTapped(UpInputData inputData) => Open();

    /// <summary>Takes the child to the room of the furniture, where the contents are unpacked. The parcel vanishes.</summary>
    private void Open()
    {
        if (_contents is null) return;
        if (ManagerRunner.Find<SkinsManager>() is not { SkinUnboxAnimationHandler: { } unboxing } skins) return;
        SkinTruckBoxInfo delivery = _contents with { unboxTruckSkinIcon = GetComponentBelow<SpriteRenderer>()?.Sprite };
        _contents = null;
        Destroy(GameObject); // at the end of this frame
        unboxing.GoToRoomAndCollectSkins(delivery);
        skins.SaveLastReceivedRoom(room);
        InvokeOpenEvent();
    }
}
