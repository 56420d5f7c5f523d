using static Content.Pictures.Campsite;

namespace Content.Household;

/// <summary>A clock with the real time. At a touch its hands race round, and come back to it.</summary>
public static class ToadstoolClocks
{
    /// <summary>Hangs it on something by the middle of its face.</summary>
    public static void AddToadstoolClock(this Piece tree, float x, float y)
    {
        Piece clock = tree.Thing("Toadstool clock", x, y).Scaled(0.9f).Layers(Clock);
        CorvelleSecondClock hands = clock.Add<CorvelleSecondClock>();
        hands.hours = clock.Put(ClockHandHour).Transform;
        hands.minutes = clock.Put(ClockHandMinute).Transform;
        clock.Player(Sounds.Clock.Ticking).control.loop = true;
        clock.TouchArea(0, -30, 170, 220).Pulled().Wobbles().Sounds(Sounds.Clock.WindUp).Does(hands.FastForward);
    }
}
