using static Content.Pictures.FairyGarden;

namespace Play;

public class FairyGardenTests
{
    [Fact]
    public void No_meadow_shows_through_an_empty_tulip()
    {
        const float LIP = 0.74f; // units: the lowest point of its front's edge
        Assert.InRange(TulipSeatBack.DrawnArea.Min.Y, TulipSeatFront.DrawnArea.Min.Y, LIP - 0.02f);
    }
}
