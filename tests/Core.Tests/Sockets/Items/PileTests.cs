using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests things that lie on others of their kind. The pile here is at x = 5.
/// </summary>
public class PileTests : SocketTest
{
    // The names of the plates in a pile of three.
    private const string BOTTOM = "0";
    private const string MIDDLE = "1";
    private const string TOP = "2";

    [Theory]
    [InlineData(-1, "Plate", true)] // without a limit
    [InlineData(3, "Plate", true)] // the most plates in a pile
    [InlineData(2, "Plate", false)]
    [InlineData(0, "Plate", false)]
    [InlineData(-1, "Bowl", false)]
    public void A_thing_goes_on_top_of_a_pile_of_its_kind_that_is_low_enough(int limit, string kind, bool piles)
    {
        DraggableStackable[] pile = BuildPile(2);
        DraggableStackable third = Build(() => BuildPlate(1, "Third", kind));
        third.stackLimit = limit;

        Put(third, new Vector2(5, 1.8f));

        Assert.Equal(piles ? pile[1] : null, third.StackableParent);
        Assert.Equal(HeightOf(plate: piles ? 2 : 0), third.Transform.Y, precision: 1);
    }

    [Fact]
    public void The_bottom_carries_the_pile_and_is_alone_once_the_next_is_taken_also_after_a_load()
    {
        BuildPile(3);
        Drag(new(5, 0.6f), new(7, 0.7f), frames: 30); // by the bottom plate, which takes the others along
        WaitSeconds(1);
        LeaveAndComeBack();
        Assert.Equal(7, Find<DraggableStackable>(TOP).Transform.X, precision: 0);

        // The middle plate is taken, with the one that lies on it.
        float middlePlateY = Find<DraggableStackable>(MIDDLE).Transform.Y;
        FingerDown(7, middlePlateY - 0.4f).MoveTo(3, 2, frames: 6).Rest(12).Up();
        WaitSeconds(1);

        Assert.False(Find<DraggableStackable>(BOTTOM).IsInStack);
        Assert.Null(Find<DraggableStackable>(MIDDLE).StackableParent);
        Assert.Equal(2, Find<DraggableStackable>(TOP).ItemsInStackFromTop().Count);
    }

    [Fact]
    public void The_top_glows_under_a_matching_thing_but_is_not_saved_so()
    {
        DraggableStackable top = BuildPile(1)[0];
        HoldAt(Build(() => BuildPlate(1, "Other")), new Vector2(5, 1.6f));
        Assert.Equal(Color.Green, top.GetComponentBelow<SpriteRenderer>()!.Color);

        Game.Pause(); // saves, and not the glow
        KillAndRestart();

        Assert.All(FindAll<SpriteRenderer>("Picture"), picture => Assert.Equal(Color.White, picture.Color));
    }

    [Fact]
    public void A_socket_behind_the_pile_does_not_take_what_the_pile_took()
    {
        DraggableStackable top = BuildPile(1)[0];
        DraggableStackable other = Build(() => BuildPlate(1, "Other"));
        Socket cupboard = Build(() => AddSocket(5, 2, size: 3));
        cupboard.zone!.sortingGroup.SortingOrder = -5; // behind the pile

        Put(other, new Vector2(5, 1.6f));

        Assert.Equal(top, other.StackableParent);
        Assert.Equal(0, cupboard.Count);
    }

    [Fact]
    public void A_long_press_leaves_an_authored_pile_standing_and_one_that_was_used_up_grows_back_on_it()
    {
        DraggableStackable[] pile = BuildPile(2);
        FingerDown(5, 1.7f).Rest(20).Up(); // at the upper plate
        WaitSeconds(1);
        Assert.Equal(HeightOf(plate: 1), pile[1].Transform.Y, precision: 2);

        // The upper plate is used up, and comes back.
        pile[1].Draggable.DestroyMe();
        Assert.False(pile[0].IsInStack);
        WaitSeconds(32);

        Assert.Equal(pile[0], pile[1].StackableParent);
        Assert.True(pile[1].IsInStack);
    }

    [Theory, InlineData(1), InlineData(2)]
    public void What_a_trembling_finger_lifts_off_a_pile_lies_on_it_again_with_all_that_is_on_it(int lifted)
    {
        DraggableStackable[] pile = BuildPile(3);
        float gripY = 1.2f + 0.3f * lifted; // where the plate can be seen below the next one
        FingerDown(5, gripY).MoveTo(5.05f, gripY + 0.1f).Rest().Up();
        WaitSeconds(1);
        Assert.Equal([pile[2], pile[1], pile[0]], pile[2].ItemsInStackFromTop());
        AssertNear(new Vector2(5, HeightOf(plate: 2)), pile[2].Transform.PositionXY, 0.01f);
    }

    /// <summary>Returns the y of a plate in a pile on the floor. Each plate lies 0.3 units above the one below.</summary>
    /// <param name="plate">Its index from the bottom.</param>
    private static float HeightOf(int plate) => 1 + 0.3f * plate;

    /// <summary>Builds a pile of plates, whose names are their indexes from the bottom.</summary>
    private DraggableStackable[] BuildPile(int count)
    {
        DraggableStackable[] pile = Build(() =>
        {
            DraggableStackable[] plates = [.. Enumerable.Range(0, count).Select(i => BuildPlate(5, $"{i}"))];
            plates[0].editorStack = [.. plates];
            return plates;
        });
        Tick();
        return pile;
    }

    private DraggableStackable BuildPlate(float x, string name, string kind = "Plate")
    {
        GameObject toy = AddToyForSockets(x, 1, on: Ground, name: name).GameObject;
        toy.Transform.GetChild(0).GameObject.AddComponent<SpriteRenderer>();
        toy.AddComponent<Zone>();
        DraggableStackable plate = toy.AddComponent<DraggableStackable>();
        plate.KeyTag = new KeyTag { Name = kind };
        plate.addTint = true;
        return plate;
    }
}
