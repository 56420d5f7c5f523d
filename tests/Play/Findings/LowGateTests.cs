using Content;

namespace Play;

public class LowGateTests() : PlaceTest(Garden.Definition)
{
    [Fact]
    public void A_tap_on_the_heart_of_the_garden_gate_opens_it()
    {
        const float HEART = 0.74f; // above the threshold

        Doorway gate = Garden.Definition.Place.Doorways.Single(door => door.To == Street.Definition);
        Vector2 heart = Garden.Definition.Place.Point(gate.X, gate.Y) + new Vector2(0, HEART);
        LookAt(heart);
        Tap(heart);
        AwaitRoom(Street.Definition);
    }
}
