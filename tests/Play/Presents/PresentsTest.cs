using Content;
using Framework.Custom;

namespace Play;

/// <summary>A test that lives through days, and presses what the gifts put on the screen.</summary>
public abstract class PresentsTest(PlaceDefinition place) : PlaceTest(place)
{
    protected static DailyGiftManager Gifts => ManagerRunner.Find<DailyGiftManager>()!;

    protected static SkinsManager Skins => ManagerRunner.Find<SkinsManager>()!;

    protected static DailyGiftMenu Popup => Find<DailyGiftMenu>();

    protected static Skin LooksOf(string furniture) => Part<Skin>($"{furniture} looks");

    protected static bool HasLook(string furniture, Look look) =>
        LooksOf(furniture).spriteRenderers.Select(renderer => renderer!.Sprite)
            .SequenceEqual(look.Parts.Select(part => part.Value));

    /// <summary>As a signed cheque does, in the shop.</summary>
    protected static void Buy(string ware)
    {
        DailySkinChanger stall = Part<DailySkinChanger>("Look shop");
        stall.BuyItem(Array.FindIndex(stall.skins, good => good.buybutton!.Name == ware));
    }

    /// <summary>Taps the middle of a part of the interface.</summary>
    protected void Click(Component button)
    {
        Tap(((RectTransform)button.Transform).WorldRect.Center);
        WaitSeconds(0.5f);
    }

    /// <summary>The game sleeps through the night, and the child comes back to the same room.</summary>
    protected void NextMorning()
    {
        Game.Pause();
        Clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        Game.Resume();
        WaitSeconds(1);
    }

    protected void ResetWorld()
    {
        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        AwaitRoom(MainMenu.Definition);
    }

    protected void AwaitPopup(float atMost = 10) => WaitUntil(() => Popup.isShown && Popup.collectButton!.IsInteractable, atMost);

    protected void GoToRoomWithGift()
    {
        Room room = Gifts.data.GetDailyGift(Gifts.GiftIndex + 1)!.FindRoom(Rooms)!;
        if (room != Rooms.CurrentRoom) Enter(room.Name);
    }

    protected void CollectGift()
    {
        int before = Gifts.GiftIndex;
        AwaitPopup();
        Click(Popup.collectButton!);
        WaitUntil(() => Gifts.GiftIndex == before + 1);
        WaitSeconds(1.5f);
    }

    /// <summary>The first popup of a run comes as soon as the later ones.</summary>
    protected void ShortenFirstWait()
    {
        RestartGame();
        WaitUntil(() => ManagerRunner.Find<DailyGiftManager>() != null);
        Gifts.data.primalDelay = Gifts.data.secondaryDelay;
        Enter(LivingRoom.Definition);
    }
}
