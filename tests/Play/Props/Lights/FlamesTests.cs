using Content;
using Content.Household;
using Content.Lights;

namespace Play;

public class FlamesTests() : PropTest(FurnishRoom)
{
    private static readonly Vector2 _wick = new(0, 0.66f);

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
        if (IsShown(flames)) Tap(fire);
        Vector2 wood = Part<Clickable>(fire).clickableCollider.Bounds.Center.XY();

        Finger hand = Hold(Toy("candle"), wood - _wick - new Vector2(3, 0));
        hand.MoveTo(hand.WorldPoint + new Vector2(6, 0), frames: 20);
        Assert.False(IsShown(flames));
        hand.MoveTo(wood - _wick);
        WaitSeconds(1);
        Assert.True(IsShown(flames));
        hand.MoveTo(new Vector2(1.3f, 0.6f)).Rest(4).Up();
        WaitSeconds(1);

        Hold(Toy("fire-extinguisher"), wood);
        WaitSeconds(1);
        Assert.False(IsShown(flames));
    }
}
