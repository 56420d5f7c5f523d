using static Content.Pictures.FairyGarden;

namespace Play;

/// <summary>Tests the tulip in which people can sit. They sit between two pictures: the back and the front of the tulip's cup.</summary>
public class FairyGardenTests
{
    [Fact]
    public void No_meadow_shows_through_an_empty_tulip()
    {
        const float LOWEST_POINT_OF_RIM = 0.74f; // units: where the front of the cup is lowest, as the picture is drawn
        float lowerEdgeOfBack = TulipSeatBack.DrawnArea.Min.Y;
        Assert.True(lowerEdgeOfBack <= LOWEST_POINT_OF_RIM - 0.02f, "The meadow shows between the front and the back.");
        Assert.True(lowerEdgeOfBack >= TulipSeatFront.DrawnArea.Min.Y, "The back can be seen below the front.");
    }
}
