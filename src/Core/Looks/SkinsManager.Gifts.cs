namespace Framework.Core.Managers;

// Unpacks the daily gifts. Any of them may be a skin, which can be told only in the room to which the gift belongs.
public partial class SkinsManager
{
    private Gift? NextGift => _dailyGiftManager!.data.GetDailyGift(_dailyGiftManager.GiftIndex + 1);

    public void CreateAndStartGiftSkinUnboxAnimation() => DailyGiftSkinUnboxAnimationHandler.CreateAndPlayUIAnimation();

    /// <summary>Answers whether the gift manager may hand over the gift. It may not, because the gift is unpacked here.</summary>
    private bool GiftManager_ShouldGiveGift()
    {
        _dailyGiftManager!.enableDailyGifts = false; // until the gift is unpacked
        return false;
    }

    /// <summary>The child wants the gift. It is unpacked in its room, to which the child is brought first if need be.</summary>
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

        _roomManager.OnRoomLoaded -= RoomLoaded_Unboxing; // the child may ask twice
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
