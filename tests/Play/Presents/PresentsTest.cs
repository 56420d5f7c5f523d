using Content;
using Framework.Custom;

namespace Play;

/// <summary>
/// A test of what children are given: a gift each day, which a popup offers, and new looks for furniture, such as a sofa with waves.
/// </summary>
public abstract class PresentsTest(PlaceDefinition place) : PlaceTest(place)
{
    protected static DailyGiftManager Gifts => ManagerRunner.Find<DailyGiftManager>()!;

    protected static SkinsManager Skins => ManagerRunner.Find<SkinsManager>()!;

    /// <summary>The popup that offers the gift of the day.</summary>
    protected static DailyGiftMenu Popup => Find<DailyGiftMenu>();

    /// <summary>Finds the component that knows the looks of a piece of furniture in this place, and changes them.</summary>
    protected static Skin LooksOf(string furniture) => Part<Skin>($"{furniture} looks");

    protected static bool HasLook(string furniture, Look look) =>
        LooksOf(furniture).spriteRenderers.Select(renderer => renderer!.Sprite)
            .SequenceEqual(look.Parts.Select(part => part.Value));

    /// <summary>
    /// Orders a toy or a look at the shop's stall, without the cheque that a child signs for it. A truck brings it into the street.
    /// </summary>
    /// <param name="ware">The name of the button for it, such as "OrderedDragon".</param>
    protected static void Buy(string ware)
    {
        DailySkinChanger stall = Part<DailySkinChanger>("Look shop");
        stall.BuyItem(Array.FindIndex(stall.skins, offer => offer.buybutton!.Name == ware));
    }

    /// <summary>Taps the middle of a button or another part of the interface, and waits for its answer.</summary>
    protected void Click(Component button)
    {
        Tap(((RectTransform)button.Transform).WorldRect.Center);
        WaitSeconds(0.5f);
    }

    /// <summary>Sends the game to the background for 24 hours, after which the child goes on in the same room.</summary>
    protected void NextMorning()
    {
        Game.Pause();
        Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        Game.Resume();
        WaitSeconds(1);
    }

    /// <summary>Makes all rooms new, as the reset button of the main menu does.</summary>
    protected void ResetWorld()
    {
        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        AwaitRoom(MainMenu.Definition);
    }

    /// <summary>Lets time pass until the popup offers its gift and can be pressed.</summary>
    protected void AwaitPopup(float atMost = 10) => WaitUntil(() => Popup.isShown && Popup.collectButton!.IsInteractable, atMost);

    /// <summary>Goes to the room in which the next gift waits.</summary>
    protected void GoToRoomWithGift()
    {
        Room room = Gifts.data.GetDailyGift(Gifts.GiftIndex + 1)!.FindRoom(Rooms)!;
        if (room != Rooms.CurrentRoom) Enter(room.Name);
    }

    /// <summary>Waits for the popup, takes its gift, and waits until that is unpacked.</summary>
    protected void CollectGift()
    {
        int before = Gifts.GiftIndex;
        AwaitPopup();
        Click(Popup.collectButton!);
        WaitUntil(() => Gifts.GiftIndex == before + 1);
        WaitSeconds(1.5f);
    }

    /// <summary>
    /// Starts the game again, and lets its first popup come within seconds, as later ones do. Otherwise it comes after two minutes of play.
    /// </summary>
    protected void ShortenFirstWait()
    {
        RestartGame();
        WaitUntil(() => ManagerRunner.Find<DailyGiftManager>() != null);
        Gifts.data.primalDelay = Gifts.data.secondaryDelay;
        Enter(LivingRoom.Definition);
    }
}
