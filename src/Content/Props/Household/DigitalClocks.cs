using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A digital alarm clock that shows the device's time. A tap hides its digits, and the next one shows them again.</summary>
public static class DigitalClocks
{
    /// <summary>Adds the clock to a shelf, a box or a room, where a finger can pick it up.</summary>
    public static Toy DigitalClock(this ToyHolder holder, float x, float y = 0)
    {
        Toy clock = holder.AddToy(Clock, Stuff.Plastic, x, y).SoundsWhenTapped(Sounds.Switch.Beep);
        DigitalClock works = clock.Root.Add<DigitalClock>();
        works.clockText = clock.Look.AddDigits("", 0, -48, size: 50);
        clock.Tapped.Does(works.ShowHideTime);
        clock.Root.BeforeComingBack()?.Does(works.ShowTime);
        return clock;
    }
}
