using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A clock that shows what time it really is. A tap sends its digits to sleep, and wakes them.</summary>
public static class DigitalClocks
{
    public static Toy DigitalClock(this ToyHolder holder, float x, float y = 0)
    {
        Toy clock = holder.Toy(Clock, Stuff.Plastic, x, y).Says(Sounds.Switch.Beep);
        DigitalClock works = clock.Root.Add<DigitalClock>();
        works.clockText = clock.Look.Digits("", 0, -48, size: 50);
        clock.Tapped.Does(works.ShowHideTime);
        clock.Root.BeforeComingBack()?.Does(works.ShowTime);
        return clock;
    }
}
