using Framework.Actions;
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// Tests what things do while a finger holds them over something: a pan over a flame, a hair dryer at a head, and a hat,
/// which shows how it would look on that head.
/// </summary>
public class HoveringTests : SocketTest
{
    private const string PREVIEW_NAME = "New(Preview)(HideOthers)"; // of the new hat's copy, while it hides the old hat

    [Theory]
    [InlineData("Flame", false, true)]
    [InlineData("Flame", true, false)] // an object at the flame prevents the reaction
    [InlineData("Sink", false, false)]
    public void A_pan_reacts_once_over_the_flame_and_is_saved_straight(string zoneName, bool isPrevented, bool reacts)
    {
        Zone stove = Build(() => AddZone(5, 4, name: zoneName));
        stove.GameObject.AddComponent<DraggableInteractionsCustomizerDisabler>().IsEnabled = isPrevented;
        DraggableInteractionsCustomizer pan = AddToyOnFloor().GameObject.AddComponent<DraggableInteractionsCustomizer>();
        pan.layerMask = LayerMask.Of(LayerTable.ZONE);
        pan.rawConditions = When.Name.Is("Flame");
        pan.searchForDisabler = true;
        int started = 0;
        pan.OnStart += _ => started++;

        HoldAt(pan, new Vector2(5.5f, 4)).Rest(20);
        Assert.Equal(reacts ? 1 : 0, started);
        if (reacts)
        {
            Assert.Equal(270, PictureOf(pan).Angle, precision: 0); // tilted
            Assert.Equal(5, PictureOf(pan).X, precision: 1); // in the middle of the stove
        }
        else
        {
            Assert.Equal(0, PictureOf(pan).Angle, precision: 0);
            Assert.Equal(5.5f, PictureOf(pan).X, precision: 1); // at the finger
        }

        Game.Pause(); // saves
        KillAndRestart();

        Transform picture = PictureOf(Find<Draggable>());
        AssertNear(Vector2.Zero, picture.LocalXY, within: 0.01f);
        Assert.Equal(0, picture.LocalAngle, tolerance: 0.01f);
    }

    [Theory]
    [InlineData(true, -1)] // the dryer's picture is mirrored
    [InlineData(false, 1)]
    public void A_dryer_faces_a_socket_that_it_only_hovers_over_until_it_leaves(bool onlyHovers, float scaleX)
    {
        Build(() => AddSocket(5, 4, size: 3));
        DraggableSocketHandler dryer = AddDryer(onlyHovers);

        Finger finger = HoldAt(dryer, new Vector2(6, 4)); // over the right part of the socket
        Assert.Equal(scaleX, PictureOf(dryer).LocalScale.X);
        finger.MoveTo(10, 4, frames: 5);
        Assert.Equal(1, PictureOf(dryer).LocalScale.X);
    }

    [Fact]
    public void A_dryer_stops_when_it_is_let_go_although_whoever_it_dried_has_left()
    {
        Socket head = Build(() => AddSocket(5, 4, size: 3));
        DraggableSocketHandler dryer = AddDryer(onlyHovers: true);

        Finger finger = HoldAt(dryer, new Vector2(6, 4)); // over the right part of the socket
        Object.DestroyNow(head.GameObject);
        finger.Rest(2).Up();
        Tick(2);
        Assert.Equal(1, PictureOf(dryer).LocalScale.X);
    }

    [Fact]
    public void A_preview_stands_in_for_the_old_hat_until_the_new_one_leaves()
    {
        (Socket head, Finger finger) = HoldHatOverHat();
        Assert.Equal(["Old", PREVIEW_NAME], NamesIn(head));
        Assert.False(head.Elements[0].GameObject.IsActiveSelf);
        AssertNear(head.Transform.PositionXY, head.Elements[1].Transform.PositionXY);

        finger.MoveTo(1, 4, frames: 5);
        AssertWearsOnlyOldHat(head);
        Assert.Single(FindAll<DraggablePreview>()); // the new hat itself; its copy is gone
    }

    [Fact]
    public void A_second_finger_swaps_the_hat_under_a_preview_and_none_is_lost()
    {
        (Socket head, Finger finger) = HoldHatOverHat();

        Put(AddToyOnFloor(8, name: "Third"), new Vector2(4.8f, 4));
        Assert.Equal(["Third"], NamesIn(head).Where(name => !name.Contains("Preview")));
        AssertOnGround(Find<Draggable>("Old"));
        Assert.True(Find<Draggable>("Old").GameObject.IsActiveSelf);

        finger.MoveTo(1, 4, frames: 5);
        Assert.True(Assert.Single(head.Elements).GameObject.IsActiveSelf); // the third hat
    }

    [Fact]
    public void A_preview_goes_along_from_one_head_to_the_next()
    {
        (Socket head, Finger finger) = HoldHatOverHat();
        Socket next = Build(() => AddSocket(6.4f, 4, size: 2, name: "Next"));

        finger.MoveTo(7, 4, frames: 20).Rest(2);

        AssertWearsOnlyOldHat(head);
        Assert.Equal([PREVIEW_NAME], NamesIn(next));
    }

    [Fact]
    public void A_preview_ends_although_its_socket_was_switched_off_meanwhile()
    {
        (Socket head, Finger finger) = HoldHatOverHat();
        head.IsEnabled = false;

        finger.MoveTo(1, 4, frames: 5);

        AssertWearsOnlyOldHat(head);
        Assert.Equal(["New", "Old"], FindAll<Draggable>().Select(hat => hat.Name).Order());
    }

    [Fact]
    public void A_game_that_is_killed_during_a_preview_keeps_neither_the_copy_nor_the_hiding()
    {
        HoldHatOverHat();
        Game.Pause();
        KillAndRestart();

        Assert.Equal(["New", "Old"], FindAll<Draggable>().Where(hat => hat.IsActiveAndEnabled).Select(hat => hat.Name).Order());
        Assert.Equal(["Old"], NamesIn(Find<Socket>()));
    }

    /// <summary>Adds a hair dryer, which turns to the socket that it is held over.</summary>
    /// <param name="onlyHovers">Whether the dryer does its work over sockets, and never goes into them.</param>
    private DraggableSocketHandler AddDryer(bool onlyHovers)
    {
        DraggableSocketHandler dryer = AddToyOnFloor();
        dryer.tagData[0].hoverOnly = onlyHovers;
        dryer.allowSnapPreview = false;
        dryer.GameObject.AddComponent<DraggableLookAt>();
        return dryer;
    }

    /// <summary>Checks that a head wears one hat, and that this isn't hidden by a preview.</summary>
    private static void AssertWearsOnlyOldHat(Socket head) => Assert.True(Assert.Single(head.Elements).GameObject.IsActiveSelf);

    /// <summary>Holds a new hat over a head that wears an old one.</summary>
    private (Socket Head, Finger Finger) HoldHatOverHat()
    {
        Socket head = Build(() => FilledWithToys(AddSocket(5, 4, size: 2), "Old"));
        head.discardOldestItem = true; // so that the new hat would take the place of the old one
        DraggablePreview newHat = AddToyOnFloor(name: "New").GameObject.AddComponent<DraggablePreview>();
        return (head, HoldAt(newHat, new Vector2(5.4f, 4.2f)));
    }
}
