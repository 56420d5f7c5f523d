using static Content.Pictures.FairyHouse;

namespace Content.Household;

/// <summary>A wrist watch is a wall clock where people are small. It has the real time, and its hands race at a touch.</summary>
public static class LostWatches
{
    /// <summary>Hangs it by the middle of its face.</summary>
    public static void AddLostWatch(this Stage room, float x, float y)
    {
        Piece watch = room.Thing("Lost watch", x, y).Layers(Watch);
        CorvelleSecondClock hands = watch.Add<CorvelleSecondClock>();
        hands.hours = watch.Put(WatchHandHour).Transform;
        hands.minutes = watch.Put(WatchHandMinute).Transform;
        watch.Player(Sounds.Clock.Ticking).control.loop = true;
        watch.TouchArea(0, -10, 160, 180).Pulled().Swings(degrees: 6).Sounds(Sounds.Clock.WindUp).Does(hands.FastForward);
    }
}
