using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// A thing must not get lost behind others: it lands where enough of it shows for a finger to take it. Surfaces with a higher sorting order
/// are nearer.
/// </summary>
public class ReachTests : FrameworkTest
{
    private readonly PlacementCollider _floor;

    public ReachTests() => _floor = Build(() => AddFloor().WithSortingOrder(9));

    private static Vector2 ToyPosition => Find<Draggable>("Toy").Transform.PositionXY;

    [Theory]
    [InlineData(8, 1)] // on the floor, because the shelf is hidden behind the bell there
    [InlineData(4.5f, 4)] // on the end of the shelf, where enough of the toy shows beside the bell
    public void A_thing_lands_where_it_can_be_taken(float x, float y)
    {
        Build(() => AddToy(2, 1, on: _floor));
        Build(() => AddShelf(7, 3.5f, width: 6).WithSortingOrder(1));
        Build(() => AddClickable(8, 4, size: 6, sortingOrder: 5));

        FingerDown(2, 1).MoveTo(x, 7, frames: 10).Rest(frames: 8).Up();
        WaitSeconds(1.5f);

        AssertNear(new Vector2(x, y), ToyPosition, 0.01f);
    }

    [Fact]
    public void Where_all_is_hidden_a_thing_lands_beside_that()
    {
        Build(() => AddToy(2, 1, on: _floor));
        Build(() => AddClickable(8, 3, size: 6, sortingOrder: 20, name: "Lorry")); // hides the floor from 5 to 11

        FingerDown(2, 1).MoveTo(7, 7, frames: 10).Rest(frames: 8).Up();
        WaitSeconds(1.5f);

        AssertNear(new Vector2(4.5f, 1), ToyPosition, within: 0.6f);
    }

    [Theory]
    [InlineData(true, 4)] // put away behind the door of its own cupboard
    [InlineData(false, 1)] // lost behind other furniture
    public void A_thing_that_was_lost_is_brought_back_when_the_room_is_seen_again(bool isOwnDoor, float y)
    {
        Build(() =>
        {
            GameObject cupboard = AddObject("Cupboard", 8, 3);
            cupboard.AddComponent<SortingGroup>().SortingOrder = 4;
            PlacementCollider shelf = AddShelf(8, 3.5f).WithSortingOrder(1);
            shelf.SetParent(cupboard.Transform);
            AddToy(8, 4, on: shelf);
            AddClickable(8, 4, size: 3, sortingOrder: 5, name: "Door").SetParent(isOwnDoor ? cupboard.Transform : null);
        });

        GoTo(World.Outside);
        GoTo(World.Home);
        WaitSeconds(1.5f);

        AssertNear(new Vector2(8, y), ToyPosition, 0.01f);
    }
}
