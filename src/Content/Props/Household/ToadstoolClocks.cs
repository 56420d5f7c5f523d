using static Content.Pictures.Campsite;

namespace Content.Household;

/// <summary>
/// A clock in the shape of a toadstool, which grows on a tree. It shows the device's time. At a touch, its hands race round once.
/// </summary>
public static class ToadstoolClocks
{
    /// <summary>Adds the clock to a tree, with the middle of its face at this position.</summary>
    public static void AddToadstoolClock(this Piece tree, float x, float y)
    {
        Piece clock = tree.AddGroup("Toadstool clock", x, y).Scaled(0.9f).Layers(Clock);
        CorvelleSecondClock hands = clock.Add<CorvelleSecondClock>();
        hands.hours = clock.Put(ClockHandHour).Transform;
        hands.minutes = clock.Put(ClockHandMinute).Transform;
        ActionAudioControl ticking = clock.AddSoundPlayer(Sounds.Clock.Ticking); // CorvelleSecondClock plays it while the hands race
        ticking.control.loop = true;
        Moment touched = clock.TouchArea(0, -30, width: 170, height: 220).Pulled();
        touched.Wobbles().Sounds(Sounds.Clock.WindUp).Does(hands.FastForward);
    }
}
