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
        foreach (PlaceDefinition floor in new PlaceDefinition[] { Salon.Definition, Roof.Definition, Club.Definition, Arcade.Definition })
        {
            Tap($"Lift/To {floor.Name}");
            AwaitRoom(floor);
            WaitUntil(() => !IsShown("Lift/Blocker"));
            WaitSeconds(0.5f);
            Assert.True(Toy("Talia").IsChildOf(Part<Transform>("Lift/Places")));
            Assert.True(Toy("soft-ball").IsChildOf(Part<Transform>("Lift/Places")));
            Assert.NotNull(Reach.FindTouchableSpot(Toy("Talia")));
        }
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
            Assert.Empty((new string[] { "Wilma", "Sledge" }).Except(aboard));
            Assert.Equal(Vector3.One, Toy("Wilma").Transform.WorldScale);
            Assert.NotNull(Reach.FindTouchableSpot(Toy("Wilma")));
            Assert.True(IsShown("Gondola station/Gondola"));
        }
    }

    [Fact]
    public void Nobody_is_pulled_out_of_the_gondola_on_its_way_not_even_by_the_hair()
    {
        Enter(Roof.Definition);
        Carry(Toy("Wilma"), Part<Transform>("Gondola/Seats").GetComponentsBelow<Socket>().MaxBy(seat => seat.Transform.X)!);
        foreach (PlaceDefinition place in new PlaceDefinition[] { Mountain.Definition, Roof.Definition })
        {
            Tap($"Gondola station/To {place.Name}");
            WaitSeconds(1.5f);
            Draggable rider = Toy("Wilma");

            // Wherever a finger touches the rider or their hair, it must get something else.
            for (float x = -1; x <= 1; x += 0.1f)
            {
                for (float y = 0; y <= 1.5f; y += 0.1f) Assert.NotSame(rider, TouchedAt(rider.Transform.PositionXY + new Vector2(x, y)));
            }
            AwaitRoom(place);
            WaitSeconds(1);
        }

        static IInput? TouchedAt(Vector2 spot) => ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(spot);
    }
}
