using static Content.Pictures.FairyHouse;

namespace Content.Household;

/// <summary>
/// A wrist watch that somebody has lost, and that hangs on the wall of a tiny house as a clock. It shows the device's time. At a touch, its
/// hands race round once.
/// </summary>
public static class LostWatches
{
    /// <summary>Hangs the watch on the wall, with the middle of its face at this position.</summary>
    public static void AddLostWatch(this Stage room, float x, float y)
    {
        Piece watch = room.AddGroup("Lost watch", x, y).Layers(Watch);
        CorvelleSecondClock hands = watch.Add<CorvelleSecondClock>();
        hands.hours = watch.Put(WatchHandHour).Transform;
        hands.minutes = watch.Put(WatchHandMinute).Transform;
        watch.AddSoundPlayer(Sounds.Clock.Ticking).control.loop = true; // the component plays it while the hands race
        watch.TouchArea(0, -10, width: 160, height: 180).Pulled()
            .Swings(degrees: 6).Sounds(Sounds.Clock.WindUp).Does(hands.FastForward);
    }
}
