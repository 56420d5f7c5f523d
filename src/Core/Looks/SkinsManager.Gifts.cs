namespace Framework.Core.Managers;

// Unpacks the daily gifts. Any of them may be a skin, which can be told only in the room to which the gift belongs. While a gift is on its
// way, no other gifts arrive. Whoever ends the unpacking lets them go on with ResumeDailyGifts. If the child didn't get the gift, because
// they went elsewhere, GiveUpCollecting also offers it again.
public partial class SkinsManager
{
    /// <summary>The gift that the child wants now. <c>GiftIndex</c> is that of the last gift they got.</summary>
    private Gift? NextGift => _dailyGiftManager!.data.GetDailyGift(_dailyGiftManager.GiftIndex + 1);

    /// <summary>Opens the box of the next gift, whose room must be loaded.</summary>
    public void CreateAndStartGiftSkinUnboxAnimation() => DailyGiftSkinUnboxAnimationHandler.CreateAndPlayUIAnimation();

    /// <summary>
    /// Pauses all gifts, and forbids the gift manager to give this one itself. <see cref="GiftManager_OnCollectTry"/>, which is called
    /// next, gives it instead.
    /// </summary>
    /// <returns>Always false.</returns>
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
        bool isOnTheWay = _dailyGiftManager!.ShouldReceiveGift; // then the gift manager has sent the child to the room already
        if (!isOnTheWay) _roomManager.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
    }

    private void RoomLoaded_Unboxing(Room room)
    {
        _roomManager!.OnRoomLoaded -= RoomLoaded_Unboxing;
        if (NextGift?.IsIn(room) == true) CreateAndStartGiftSkinUnboxAnimation();
        else _dailyGiftManager!.GiveUpCollecting();
    }
}
