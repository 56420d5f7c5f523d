using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A digital alarm clock that shows the device's time. A tap hides its digits, and the next one shows them again.</summary>
public static class DigitalClocks
{
    /// <summary>Adds the clock to a shelf, a box or a room, where a finger can pick it up.</summary>
    public static Toy AddDigitalClock(this ToyHolder holder, float x, float y = 0)
    {
        Toy clock = holder.AddToy(Clock, Stuff.Plastic, x, y).SoundsWhenTapped(Sounds.Switch.Beep);
        DigitalClock clockwork = clock.Root.Add<DigitalClock>();
        clockwork.clockText = clock.Look.AddDigits("", 0, -48, size: 50); // the clockwork writes the time
        clock.Tapped.Does(clockwork.ShowHideTime);
        clock.Root.BeforeComingBack()!.Does(clockwork.ShowTime); // also if the time was hidden when the clock was thrown away
        return clock;
    }
}
