using Content;
using Framework.Extensions;

namespace Play;

public class MountainTests() : PlaceTest(Mountain.Definition)
{
    [Fact]
    public void Every_fish_out_of_the_hole_in_the_ice_can_be_eaten()
    {
        Clickable hole = Part<Clickable>("Fishing hole");
        for (int catches = 0; catches < 12; catches++)
        {
            float aside = catches % 2 == 0 ? 2 : -2;
            Finger finger = Press(hole);
            finger.MoveTo(finger.WorldPoint + new Vector2(aside, 1)).Rest(frames: 2).Up();
            WaitSeconds(0.5f);
        }

        List<Draggable> caught = All<Draggable>().FindAll(thing => thing.Name.EndsWith("fish(Clone)"));
        Assert.NotEmpty(caught);
        Assert.All(caught, fish => Assert.NotNull(fish.GetComponent<FoodItem>()));
    }

    [Fact]
    public void A_pole_catches_one_thing_each_time_that_it_is_held_over_the_hole()
    {
        Finger finger = Hold(Toy("fishing-pole"), Part<Transform>("Fishing hole").PositionXY + new Vector2(0, 0.5f));
        WaitSeconds(1);
        Assert.Single(Caught());
        Vector2 away = new(0, 3);
        finger.MoveTo(finger.WorldPoint + away, frames: 5).MoveTo(finger.WorldPoint - away, frames: 5).Rest(frames: 20);
        Assert.Equal(2, Caught().Count);

        static List<Draggable> Caught() => All<Draggable>().FindAll(thing => thing.Name.EndsWith("(Clone)"));
    }

    [Fact]
    public void The_giant_is_put_to_bed_though_his_feet_are_before_it()
    {
        Draggable giant = Toy("Cuddly giant");
        Carry(giant, giant.Transform.PositionXY + Board.Offset(-110, 40));
        Assert.True(giant.IsChildOf(Part<Socket>("Ice bed/Bed")));
    }

    [Fact]
    public void What_is_let_go_on_the_pot_of_cocoa_bathes_in_it()
    {
        Carry(Toy("carrot"), Part<Transform>("Cocoa pot").PositionXY + new Vector2(0, 0.6f));
        Assert.True(Toy("carrot").IsChildOf(Part<Socket>("Cocoa pot/Inside")));
    }

    [Fact]
    public void The_seal_swims_in_the_hole()
    {
        Carry(Toy("seal"), Part<Transform>("Fishing hole").PositionXY);
        Assert.True(Toy("seal").IsChildOf(Part<Socket>("Fishing hole/Water")));
    }

    [Fact]
    public void The_giant_has_his_head_on_the_pillow_of_the_ice_bed()
    {
        Transform bed = Part<Transform>("Ice bed");
        Carry(Toy("Cuddly giant"), Part<Socket>("Ice bed/Bed"));
        Assert.True(Toy("Cuddly giant").IsChildOf(bed));
        float topOfHead = PictureOf("Cuddly giant").GetComponentBelow<SpriteRenderer>()!.Bounds.Min.X; // he lies with his head to the left
        Assert.InRange(topOfHead - bed.X, -1.6f, -1); // the pillow
    }

    [Fact]
    public void A_cup_that_is_brought_to_the_cocoa_stands_before_the_pot()
    {
        Draggable cup = Part<Draggable>("Hut/Table/Shelf/Mug cup");
        Carry(cup, Part<Clickable>("Cocoa pot").Transform.PositionXY);
        Assert.EndsWith("Stove/Shelf", cup.Transform.Parent!.Path);
        Assert.NotNull(Reach.FindTouchableSpot(cup));
        Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>("Cocoa pot")));
    }
}
