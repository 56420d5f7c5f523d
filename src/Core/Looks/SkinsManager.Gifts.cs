namespace Framework.Core.Managers;

// It takes over each daily gift: only in the gift's room can it be told whether that is a skin.
public partial class SkinsManager
{
    private Gift? NextGift => _dailyGiftManager!.data.GetDailyGift(_dailyGiftManager.GiftIndex + 1);

    public void CreateAndStartGiftSkinUnboxAnimation() => DailyGiftSkinUnboxAnimationHandler.CreateAndPlayUIAnimation();

    private bool GiftManager_ShouldGiveGift()
    {
        _dailyGiftManager!.enableDailyGifts = false; // until the box is open
        return false;
    }

    private void GiftManager_OnCollectTry()
    {
        Gift? gift = NextGift;
        if (gift?.FindRoom(_roomManager!) is not { } room)
        {
            Debug.LogError($"No scene (scene:{gift?.scene.GetSceneName}) found with the respective gift (icon: {gift?.icon}). "
                + "Something is gone horribly wrong!", this);
            _dailyGiftManager!.ResumeDailyGifts();
            return;
        }
        if (room == _roomManager!.CurrentRoom && room.IsLoaded)
        {
            CreateAndStartGiftSkinUnboxAnimation();
            return;
        }

        _roomManager.OnRoomLoaded -= RoomLoaded_Unboxing;
        _roomManager.OnRoomLoaded += RoomLoaded_Unboxing;
        bool isOnTheWay = _dailyGiftManager!.ShouldReceiveGift;
        if (!isOnTheWay) _roomManager.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
    }

    private void RoomLoaded_Unboxing(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomLoaded_Unboxing;
        if (NextGift?.IsIn(room) == true) CreateAndStartGiftSkinUnboxAnimation();
        else _dailyGiftManager!.GiveUpCollecting();
    }
}
