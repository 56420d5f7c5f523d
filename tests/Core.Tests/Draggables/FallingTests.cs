/*
 * Drives the fall of a draggable with simulated finger gestures and checks where it ends and what
 * holds it. xUnit makes a new instance for each test, so the constructor lays out a fresh floor
 * and toy, to which a test adds its shelves, rugs or zones. CarryTo covers a plain drop, with the
 * toy at rest before it is let go; throws and interrupted falls spell out their own gesture. The
 * toy's centre lies at y 1 on the floor and at y 2.5 on a shelf at 2.
 */
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Lets a toy fall, and looks where it lands. At first it lies on the floor at (3, 1). It is 1 unit high, so it lies half a unit above a
/// shelf.
/// </summary>
public class FallingTests : SoundTest
{
    private readonly PlacementCollider _floor;
    private readonly Draggable _toy;

    public FallingTests()
    {
        _floor = Build(() => AddFloor());
        _toy = Build(() => AddToy(3, 1, on: _floor));
    }

    private static List<AudioController> Playing => FindAll<AudioController>().FindAll(sound => sound.IsPlaying);

    private Vector2 ToyPosition => _toy.Transform.PositionXY;

    [Fact]
    public void It_lands_on_the_first_surface_that_will_have_it_in_front_of_what_is_there()
    {
        // The beam is on the floor layer but has a plain collider and no PlacementCollider, so the
        // layer alone must not stop the toy, which comes down from y 7.
        Build(() => AddObject("Beam", 8, 5.5f, LayerTable.FLOOR).AddComponent<BoxCollider2D>()); // is no surface
        Build(() => AddShelf(8, 4)).canHoldCollider += _ => false; // takes nothing
        PlacementCollider table = Build(() => AddShelf(8, 2, width: 4));
        Draggable cup = Build(() => AddToy(7, 2.5f, on: table));

        CarryTo(8, 7);
        AssertNear(new Vector2(8, 2.5f), ToyPosition, 0.01f);
        Assert.True(table.IsHoldingMe(_toy.GameObject));
        Assert.True(_toy.sortingGroup.IsInFront(cup.sortingGroup));
        Assert.Empty(_toy.IgnoredColliders);
    }

    [Theory]
    [InlineData(0, 2.5f)]
    [InlineData(0.15f, 2.5f)] // so little that it counts as put back
    [InlineData(0.4f, 1)]
    public void Off_a_table_behind_a_basket_it_falls_only_if_a_finger_has_moved_it(float movedUp, float height)
    {
        PlacementCollider table = Build(() => AddShelf(7, 2).WithSortingOrder(-1));
        Draggable cup = Build(() => AddToy(7, 2.5f, on: table));
        Build(() => AddToy(8.3f, 2, on: _floor, size: 3, name: "Basket"));

        FingerDown(6.6f, 2.5f).MoveTo(6.6f, 2.5f + movedUp).Rest().Up(); // the basket leaves this side of the cup free
        WaitSeconds(1);
        Assert.Equal(height, cup.Transform.Y, 0.01f);
    }

    [Fact]
    public void The_end_of_a_shelf_does_not_catch_what_falls_just_past_it()
    {
        Build(() => AddShelf(6, 4, width: 2)); // ends at 7
        // Puts the toy's left edge at 7.005, so it misses the shelf by 0.005 whatever its width.
        float justPast = 7.005f + _toy.supportCollider.Bounds.Extents.X;
        CarryTo(justPast, 6);
        AssertNear(new Vector2(justPast, 1), ToyPosition, 0.031f); // it may be pushed aside a little
    }

    [Fact]
    public void Thrown_onto_a_shelf_from_just_beside_its_end_it_lies_there()
    {
        PlacementCollider shelf = Build(() => AddShelf(6, 4, width: 4)); // ends at 8
        float justPast = 8.01f + _toy.supportCollider.Bounds.Extents.X;

        // In a straight drop the toy would miss the shelf by 0.01. The last move goes 1 to the
        // left in 2 frames with no rest after it, so the toy leaves the finger with speed towards
        // the shelf.
        FingerDown(3, 1).MoveTo(justPast + 1, 4.6f, frames: 10).Rest(frames: 8).MoveTo(justPast, 4.9f, frames: 2).Up();
        WaitSeconds(2);
        Assert.True(shelf.IsHoldingMe(_toy.GameObject), $"{ToyPosition}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.1f)]
    public void Things_that_fall_from_one_point_come_to_lie_side_by_side_on_what_is_below(float secondsBetween)
    {
        PlacementCollider table = Build(() => AddShelf(8, 2, width: 1));

        for (int i = 0; i < 5; i++)
        {
            Build(() => AddToy(8, 4)).BeginFall();
            WaitSeconds(secondsBetween);
        }
        WaitSeconds(1);
        float[] positions = [.. table.GetChildDraggables().Select(toy => toy.Transform.X).Order()];
        Assert.Equal(5, positions.Length);
        // Sorting by x makes each pair neighbours. Five toys give four gaps, which at 0.1 to 0.2
        // span 0.4 to 0.8 and so fit the shelf's width of 1.
        Assert.All(positions.Zip(positions.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 0.1f, 0.2f));
    }

    [Fact]
    public void It_comes_down_where_it_was_let_go_also_with_something_in_it()
    {
        PlacementCollider table = Build(() => AddShelf(8, 2));
        Build(() => AddToy(3, 0.7f, on: _toy, size: 0.4f));

        CarryTo(8, 2.6f);
        Assert.True(table.IsHoldingMe(_toy.GameObject));
        AssertNear(new Vector2(8, 2.5f), ToyPosition, 0.01f);
    }

    [Fact]
    public void A_finger_that_only_rests_on_it_leaves_it_where_it_lies_also_beside_others()
    {
        PlacementCollider rug = Build(() => AddRug(8, 2.5f));
        Draggable doll = Build(() => AddToy(8, 2.5f, on: rug));
        Build(() => AddToy(8.5f, 2.6f, on: rug));

        FingerDown(7.7f, 2.5f).Rest(frames: 8).Up();
        WaitSeconds(1);
        AssertNear(new Vector2(8, 2.5f), doll.Transform.PositionXY, 0.01f);
    }

    [Fact]
    public void On_a_rug_it_stays_with_lower_things_in_front_unless_the_spot_is_taken()
    {
        PlacementCollider rug = Build(() => AddRug(8, 2.5f));
        Draggable other = Build(() => AddToy(5, 1, on: _floor));

        CarryTo(7, 2.5f);
        Drag(new Vector2(5, 1), new Vector2(9, 3.5f));
        WaitSeconds(1);
        AssertNear(new Vector2(7, 2.5f), ToyPosition, 0.01f);
        Assert.Equal([_toy, other], rug.GetChildDraggables());
        Assert.True(_toy.sortingGroup.IsInFront(other.sortingGroup));

        // This is 0.2 across and 0.3 down from where the other toy was let go, too near to share
        // the rug, so the fall goes on to the floor.
        CarryTo(9.2f, 3.2f);
        AssertNear(new Vector2(9.2f, 1), ToyPosition, 0.01f);
    }

    [Fact]
    public void From_a_wobbling_shelf_onto_another_it_keeps_its_own_size()
    {
        PlacementCollider upper = Build(() => AddShelf(8, 4));
        PlacementCollider lower = Build(() => AddShelf(8, 2));
        CarryTo(8, 5);
        Assert.True(upper.IsHoldingMe(_toy.GameObject));

        // A shelf that wobbles is a little larger or smaller at the moment.
        upper.Transform.LocalScale = new(1.05f, 0.95f, 1);
        // Stretched the opposite way from the upper shelf, so a scale carried over from one to the
        // other would show: 1.05 / 0.95 is about 1.11.
        lower.Transform.LocalScale = new(0.95f, 1.05f, 1);
        // The toy still lies on the upper shelf, so that shelf's collider is handed over as one to
        // pass.
        _toy.BeginFall([upper.EventCollider!]);
        WaitSeconds(1);
        Assert.True(lower.IsHoldingMe(_toy.GameObject));
        AssertNear(Vector3.One, _toy.Transform.LocalScale);
    }

    [Fact]
    public void With_no_surface_in_its_column_it_waits_where_it_was_let_go_and_can_be_taken_again()
    {
        // Taken off the floor first, because destroying the floor would destroy its children too.
        _toy.SetNullParent();
        Object.DestroyNow(_floor.GameObject);
        Build(() => AddShelf(3, 0.5f));
        // Goes up when a fall begins and down when it ends, so 0 means that no fall was left open.
        int fallsGoingOn = 0;
        _toy.OnBeginFall += _ => fallsGoingOn++;
        _toy.OnEndFall += _ => fallsGoingOn--;

        CarryTo(8, 4);
        AssertNear(new Vector2(8, 4), ToyPosition, 0.01f);
        Assert.Equal(0, fallsGoingOn);
        CarryTo(3, 4);
        AssertNear(new Vector2(3, 1), ToyPosition, 0.01f);
    }

    [Fact]
    public void Left_in_mid_fall_it_lands_where_it_was_to_and_not_on_what_it_was_falling_past()
    {
        Build(() => AddShelf(8, 4)).canHoldCollider += _ => false;
        // CarryTo would wait a second and let the toy land. After 4 frames it must still be above
        // 4.5, its resting height on the refusing shelf.
        FingerDown(ToyPosition).MoveTo(8, 7, frames: 10).Rest(frames: 8).Up();
        Tick(4);
        Assert.InRange(ToyPosition.Y, 4.5f, 7);

        GoTo(World.Outside);
        GoTo(World.Home);
        WaitSeconds(1);
        AssertNear(new Vector2(8, 1), Find<Draggable>("Toy").Transform.PositionXY, 0.01f);
    }

    [Fact]
    public void It_is_not_lost_on_top_of_a_surface_that_is_not_in_its_column()
    {
        var falling = new DraggableFallCollidersModule();
        falling.Initialize(_toy);
        falling.PlaceOnTopOfCollider(Build(() => AddShelf(9, 3)), boxSize: 0.5f);
        AssertNear(new Vector2(3, 1), ToyPosition);
    }

    [Fact]
    public void A_flick_throws_it_and_the_end_of_the_room_throws_it_back()
    {
        CarryTo(9, 1);
        FingerDown(ToyPosition).MoveTo(1.5f, 4, frames: 4).Up();
        float highest = 0;
        float leftmost = 9;
        for (int frame = 0; frame < 60; frame++)
        {
            highest = MathF.Max(highest, ToyPosition.Y);
            leftmost = MathF.Min(leftmost, ToyPosition.X);
            Tick();
        }

        // The finger let go at (1.5, 4), so the toy must fly on at least 0.1 up and 1 to the left,
        // but its centre may not pass x 0.
        Assert.InRange(highest, 4.1f, 6);
        Assert.InRange(leftmost, 0, 0.5f);
        Assert.Equal(1, ToyPosition.Y, 0.01f);
    }

    [Fact]
    public void Flicked_outwards_with_most_of_it_outside_already_it_comes_back()
    {
        _floor.GetRequiredComponent<EdgeCollider2D>().Points = [new(-25, 0), new(15, 0)]; // goes on far beyond the left end of the room
        Draggable wide = Build(() => AddToy(7, 1, on: _floor, size: 3));

        // The grip is 1.4 right of the toy's centre, so most of its width of 3 hangs to the left
        // of the finger, past the room's end, on release.
        FingerDown(8.4f, 2.4f).MoveTo(1.1f, 4, frames: 5).MoveTo(0.2f, 5, frames: 2).Up();
        WaitSeconds(3);
        Assert.InRange(wide.draggableCollider.Bounds.Max.X, 0.4f, 4);
    }

    [Theory]
    [InlineData(-1.5f)]
    [InlineData(31.5f)]
    [InlineData(-20)] // beyond the end of the floor as well
    public void Dropped_by_somebody_outside_the_room_it_lands_where_a_finger_can_take_it(float x)
    {
        _toy.SetNullParent();
        _toy.Transform.PositionXY = new Vector2(x, 2);
        _toy.BeginFall();
        WaitSeconds(1);
        Room room = _toy.GetCurrentRoom!;
        Assert.InRange(ToyPosition.X, room.LeftLimit - 0.2f, room.RightLimit + 0.2f);
    }

    [Fact]
    public void Thrown_past_every_surface_it_falls_again_from_where_it_was_let_go()
    {
        // The points are relative to the floor's position at x 15, which gives 0 and 7. Let go at
        // 6.5 while moving right, the toy flies past that end and needs a second fall, hence the
        // long wait below.
        _floor.GetRequiredComponent<EdgeCollider2D>().Points = [new(-15, 0), new(-8, 0)]; // ends at 7
        FingerDown(ToyPosition).MoveTo(6.5f, 3, frames: 3).Up();
        WaitSeconds(4);
        AssertNear(new Vector2(6.5f, 1), ToyPosition, 0.01f);
    }

    [Fact]
    public void To_land_at_the_foot_of_a_zone_it_passes_the_surfaces_above_that()
    {
        Zone cupboard = Build(() => AddZone(3, 3, size: 6));
        PlacementCollider shelf = Build(() => AddShelf(3, 3));
        Build(() => AddRug(3, 0.3f, height: 0.2f)); // doesn't count, because it lies below the lowest edge
        _toy.Transform.Y = 5;
        // Shelf and floor are both within 10 below y 5. The floor must stay out of the list,
        // because the toy is to land there. Without a zone there is nothing to pass.
        Assert.Equal([shelf.EventCollider!], _toy.GetCollidersToIgnore(cupboard, distance: 10, LayerMaskNames.L_FLOOR));
        Assert.Empty(_toy.GetCollidersToIgnore(null, distance: 10, LayerMaskNames.L_FLOOR));
    }

    /// <summary>
    /// Volume does not grow in step with height: from 0.2 to 1 it gains 0.1, from 1 to 3 it gains
    /// 0.75.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 0.15f)]
    [InlineData(1, 0.25f)]
    [InlineData(3, 1)]
    public void It_sounds_louder_from_higher(float height, float volume)
    {
        _toy.dropSound = SoundManager.DefaultDropSounds.Custom;
        _toy.customDropSound = BellSound;
        _toy.dropSoundPitch = 0.8f;

        CarryTo(8, 1 + height);
        AudioController sound = Assert.Single(Playing);
        Assert.Equal(volume, sound.Volume, 0.02f);
        Assert.Equal(0.8f, sound.Pitch);
    }

    [Fact]
    public void The_ground_answers_with_its_effect_but_not_to_a_thing_that_was_just_made()
    {
        ColliderMaterialEntity ground = Build(() => _floor.GameObject.AddComponent<ColliderMaterialEntity>());
        ground.socketMaterial = new ColliderMaterial { audioClips = [BellSound], gameObjects = [new GameObject("Dust")] };
        Draggable fresh = Build(() => AddToy(6, 3));

        // Nothing holds the fresh toy, so it falls by itself. The older toy, dropped next on the
        // same ground, does sound, which shows that the silence belongs to the new one.
        WaitSeconds(0.7f);
        Assert.Equal(1, fresh.Transform.Y, 0.01f);
        Assert.Empty(Playing);

        CarryTo(9, 3);
        Assert.Single(Playing);
        Assert.True(_floor.Transform.FindChild("Dust (ColliderMaterialFX)")!.GameObject.IsNeverSaved);
    }

    [Theory]
    [InlineData(8, true)]
    [InlineData(9.8f, false)]
    public void A_towel_answers_a_tap_only_when_it_lies_wholly_on_its_mat(float x, bool answers)
    {
        Build(() => AddRug(8, 3));
        bool hasAnswered = false;
        var towel = Build(() => _toy.GameObject.AddComponent<DraggablePointerTapOnColliderEventHandler>());
        towel.OnTapped += () => hasAnswered = true;

        CarryTo(x, 3);
        Tap(x, 3);
        Assert.Equal(answers, hasAnswered);
    }

    private void CarryTo(float x, float y)
    {
        // Starting from the toy's present position lets a test call this repeatedly. The 8 frames
        // of rest take the speed out of the toy, so it drops straight down instead of being
        // thrown.
        FingerDown(ToyPosition).MoveTo(x, y, frames: 10).Rest(frames: 8).Up();
        WaitSeconds(1);
    }
}
