namespace Framework.Core;

/// <summary>A parcel of skins. As it opens, or at a tap, it takes the child to the room that they are for.</summary>
[Saved]
public class SkinTruckBox : StreetTruckBox
{
    private const float WAITS_FOR = 1; // seconds

    public string? id = ""; // only the save format asks for it
    public string? room = ""; // has the skins button from then on
    public Sprite[]? icons = []; // only the save format asks for them

    private SkinTruckBoxInfo? skinTruckInfo; // from being dropped until it opens

    protected override void Start()
    {
        base.Start();
        draggable?.IsEnabled = false;
        rb?.BodyType = BodyType2D.Kinematic;
    }

    public override void DropBoxFromTruck(TruckBoxInfo info)
    {
        skinTruckInfo = (SkinTruckBoxInfo)info;
        DropAndShake(ShakeComplete);
    }

    /// <summary>It takes nobody away from what they are doing, be it in the street, a game, the phone or a book.</summary>
    public void ShakeComplete()
    {
        if (ManagerRunner.Find<DailyGiftManager>() is { HasToWait: true }) CallLater(nameof(ShakeComplete), WAITS_FOR);
        else OnTapped(default);
    }

    public override void OnTapped(UpInputData inputData)
    {
        if (skinTruckInfo is null) return;
        if (ManagerRunner.Find<SkinsManager>() is not { SkinUnboxAnimationHandler: { } unboxing } skins) return;
        SkinTruckBoxInfo delivery = skinTruckInfo with { unboxTruckSkinIcon = GetComponentBelow<SpriteRenderer>()?.Sprite };
        skinTruckInfo = null;
        Destroy(GameObject);
        unboxing.GoToRoomAndCollectSkins(delivery);
        skins.SaveLastReceivedRoom(room);
        InvokeOpenEvent();
    }
}
