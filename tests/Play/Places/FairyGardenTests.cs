using static Content.Pictures.FairyGarden;

namespace Play;

public class FairyGardenTests
{
    [Fact]
    public void No_meadow_shows_through_an_empty_tulip()
    {
        const float LOWEST_POINT_OF_RIM = 0.74f; // units: where the front of the tulip's cup is lowest
        Assert.InRange(TulipSeatBack.DrawnArea.Min.Y, TulipSeatFront.DrawnArea.Min.Y, LOWEST_POINT_OF_RIM - 0.02f);
    }
}
