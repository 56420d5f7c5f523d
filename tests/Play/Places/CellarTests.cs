using Content;
using Framework.Custom;

namespace Play;

/// <summary>Tests of the laundry chute, which leads from a hatch in the bathroom down to the cellar.</summary>
public class CellarTests() : PlaceTest(Bathroom.Definition)
{
    private static Socket Trolley => Part<DraggableTransferOut>("Laundry chute").trolleySocket;

    [Fact]
    public void What_is_put_into_the_bathrooms_hatch_falls_into_the_trolley_once_the_chute_is_opened()
    {
        RemoveEverybody();
        Finger towel = Hold(Toy("towel-folded-sea"), Hatch.Transform.PositionXY);
        Assert.True(IsShown("Laundry hatch/laundry-hatch-flap-open"));
        towel.MoveTo(Hatch.Transform.PositionXY + new Vector2(-3, 0), frames: 4).Rest(frames: 40);
        Assert.False(IsShown("Laundry hatch/laundry-hatch-flap-open"));
        towel.MoveTo(Hatch.Transform.PositionXY, frames: 4).Rest(frames: 8).Up();
        AwaitRoom(Cellar.Definition);
        WaitSeconds(0.5f);

        Draggable arrived = Assert.Single(BehindChuteDoor);
        Assert.Equal("towel-folded-sea", arrived.Name);
        Tap("Laundry chute/Door");
        WaitSeconds(1);
        Assert.Same(Trolley.Transform, arrived.Transform.Parent);
        Assert.NotNull(Reach.FindTouchableSpot(arrived)); // nobody stands before it
        WaitSeconds(2);
        Assert.Equal(Pictures.Cellar.ChuteDoor1.Value, Part<SpriteRenderer>("Laundry chute/Door/chute-door-1").Sprite);
    }

    [Fact]
    public void The_bathrooms_hatch_is_heard_as_it_opens()
    {
        Press(Part<Clickable>("Laundry hatch")).Up();
        Assert.Equal(1, CountPlaying(Sounds.Door.CupboardOpen));
    }

    [Fact]
    public void What_still_slides_when_the_child_leaves_arrives_all_the_same()
    {
        RemoveEverybody();
        Hold(Toy("towel-folded-sea"), Hatch.Transform.PositionXY).Up();
        WaitSeconds(0.5f);
        GoTo(Kitchen.Definition);
        Enter(Cellar.Definition);

        Assert.Equal("towel-folded-sea", Assert.Single(BehindChuteDoor).Name);
    }

    [Fact]
    public void After_a_pause_in_mid_slide_the_child_follows_as_well()
    {
        RemoveEverybody();
        Hold(Toy("towel-folded-sea"), Hatch.Transform.PositionXY).Up();
        WaitSeconds(0.5f);
        PauseAndResume();
        AwaitRoom(Cellar.Definition);
        WaitSeconds(0.5f);

        Assert.Equal("towel-folded-sea", Assert.Single(BehindChuteDoor).Name);
    }

    [Fact]
    public void What_wiring_sends_down_is_there_when_the_child_follows()
    {
        RemoveEverybody();
        DraggableTransferIn chute = All<DraggableTransferIn>().Single();
        chute.draggables.Add(Toy("towel-folded-sea"));
        chute.TransferDraggablesInRoom();
        Assert.Empty(chute.draggables);
        chute.GoToRoom();
        AwaitRoom(Cellar.Definition);

        Assert.Equal(Part<Transform>("Laundry chute").X, Toy("towel-folded-sea").Transform.X, 0.5f);
    }

    private static Socket Hatch => All<DraggableTransferIn>().Single().socket;

    private static IEnumerable<Draggable> BehindChuteDoor =>
        Part<DraggableTransferOut>("Laundry chute").behindDoorSocket.Elements.Select(item => item.GetComponent<Draggable>()!);
}
