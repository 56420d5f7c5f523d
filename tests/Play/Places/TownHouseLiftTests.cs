using Content;
using Framework.Custom;

namespace Play;

/// <summary>Tests of the lift in the town house, and of the gondola that leads from its roof to the mountain.</summary>
public class TownHouseLiftTests : PlaceTest
{
    [Fact]
    public void The_lift_takes_people_and_things_from_floor_to_floor()
    {
        Enter(Arcade.Definition);
        Carry(Toy("Talia"), Part<Socket>("Lift/Standing place"));
        Carry(Toy("soft-ball"), Part<Transform>("Lift/Places").PositionXY + new Vector2(0.5f, 0.6f));
        PlaceDefinition[] ride = [Salon.Definition, Roof.Definition, Club.Definition, Arcade.Definition]; // up and down, and back here
        foreach (PlaceDefinition floor in ride)
        {
            Tap($"Lift/To {floor.Name}");
            AwaitRoom(floor);
            WaitUntil(() => !IsShown("Lift/Blocker")); // it keeps fingers away while the cabin moves
            WaitSeconds(0.5f);
            Assert.True(Toy("Talia").IsChildOf(Part<Transform>("Lift/Places")));
            Assert.True(Toy("soft-ball").IsChildOf(Part<Transform>("Lift/Places")));
            Assert.NotNull(Reach.FindTouchableSpot(Toy("Talia")));
        }

        // Once she has got out, there is no second Talia in the cabin, which all floors share.
        Carry(Toy("Talia"), 4500, 720);
        LeaveAndComeBack();
        Assert.Single(All<Draggable>(includeInactive: true), toy => toy.Name == "Talia");
    }

    [Fact]
    public void The_gondola_takes_them_to_the_mountain_and_back()
    {
        Enter(Roof.Definition);
        Carry(Toy("Wilma"), Part<Socket>("Gondola/Seat"));
        Carry(Toy("Sledge"), Part<Socket>("Gondola/Spot"));
        foreach (PlaceDefinition place in new PlaceDefinition[] { Mountain.Definition, Roof.Definition })
        {
            Tap($"Gondola station/To {place.Name}");
            AwaitRoom(place);
            WaitSeconds(1);
            IEnumerable<string> aboard = Part<GondolaLift>("Gondola").GetComponentsBelow<Draggable>().Select(rider => rider.Name);
            Assert.Contains("Wilma", aboard);
            Assert.Contains("Sledge", aboard);
            Assert.Equal(Vector3.One, Toy("Wilma").Transform.WorldScale); // in the distance, the gondola is smaller
            Assert.NotNull(Reach.FindTouchableSpot(Toy("Wilma")));
            Assert.True(IsShown("Gondola station/Gondola"));
        }
    }

    [Fact]
    public void Nobody_is_pulled_out_of_the_gondola_on_its_way_not_even_by_the_hair()
    {
        Enter(Roof.Definition);
        Socket outermostSeat = Part<Transform>("Gondola/Seats").GetComponentsBelow<Socket>().MaxBy(seat => seat.Transform.X)!;
        Carry(Toy("Wilma"), outermostSeat);
        foreach (PlaceDefinition place in new PlaceDefinition[] { Mountain.Definition, Roof.Definition })
        {
            Tap($"Gondola station/To {place.Name}");
            WaitSeconds(1.5f); // the gondola is on its way
            Draggable rider = Toy("Wilma");

            // Wherever a finger touches the rider or their hair, it must get something else.
            for (float x = -1; x <= 1; x += 0.1f)
            {
                for (float y = 0; y <= 1.5f; y += 0.1f)
                {
                    Vector2 spot = rider.Transform.PositionXY + new Vector2(x, y);
                    Assert.NotSame(rider, TouchedAt(spot));
                }
            }
            AwaitRoom(place);
            WaitSeconds(1);
        }

        static IInput? TouchedAt(Vector2 spot) => ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(spot);
    }
}
