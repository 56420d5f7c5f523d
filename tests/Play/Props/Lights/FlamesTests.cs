using Content;
using Content.Household;
using Content.Lights;

namespace Play;

/// <summary>Tests what lights fires and puts them out, with a fireplace and a camp fire.</summary>
public class FlamesTests() : PropTest(FurnishRoom)
{
    private static readonly Vector2 _wickOfCandle = new(0, 0.66f); // units from the candle's pivot

    private static void FurnishRoom(Stage room)
    {
        room.AddFireplace(500, 590);
        room.AddCampFire(1000, 700);
        room.AddToy(Candles.Candle, 130, 740);
        room.AddToy(HouseholdThings.FireExtinguisher, 230, 740);
    }

    [Theory]
    [InlineData("Fireplace/Opening", "Fireplace/Flames")]
    [InlineData("Camp fire", "Camp fire/Burning")]
    public void A_candle_lights_what_it_is_held_to_and_an_extinguisher_puts_it_out(string fire, string flames)
    {
        if (IsShown(flames)) Tap(fire); // puts it out: the camp fire burns at first
        Vector2 middleOfFire = Part<Clickable>(fire).clickableCollider.Bounds.Center.XY();
        Vector2 candleAtFire = middleOfFire - _wickOfCandle;

        // A candle that only passes doesn't light the fire.
        var distance = new Vector2(3, 0);
        Finger finger = Hold(Toy("candle"), candleAtFire - distance);
        finger.MoveTo(finger.WorldPoint + 2 * distance, frames: 20);
        Assert.False(IsShown(flames));

        finger.MoveTo(candleAtFire);
        WaitSeconds(1);
        Assert.True(IsShown(flames));
        Vector2 floorAtLeftEnd = new(1.3f, 0.6f);
        finger.MoveTo(floorAtLeftEnd).Rest(4).Up();
        WaitSeconds(1);

        Hold(Toy("fire-extinguisher"), middleOfFire);
        WaitSeconds(1);
        Assert.False(IsShown(flames));
    }
}
