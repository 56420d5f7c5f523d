using Content;
using Content.Toys;

namespace Play;

public class MagicHatTests() : PropTest(FurnishRoom)
{
    private static Draggable Hat => Toy("top-hat");

    private static void FurnishRoom(Stage room)
    {
        room.AddMagicHat(500, 720, Sounds.Toy.Squeak);
        room.AddToy(CuddlyToys.Frog, 800, 720);
        room.AddClothing(Clothes.WoollyHat, 1000, 740);
        room.AddPerson(Cast.Mum, 1200, 700);
    }

    [Theory, InlineData(0.1f), InlineData(0.5f), InlineData(1), InlineData(4)]
    public void A_frog_that_is_let_go_on_a_hat_or_above_it_is_in_there(float height)
    {
        Bounds hat = Hat.draggableCollider.Bounds;
        Carry(Toy("frog"), new Vector2(hat.Center.X, hat.Min.Y + height * hat.Size.Y));
        Assert.True(Toy("frog").IsChildOf(Hat));
        Assert.NotNull(Reach.FindTouchableSpot(Toy("frog")));
    }

    [Fact]
    public void Whoever_wears_it_gets_another_hat_all_the_same()
    {
        Socket head = Part<Socket>($"{Cast.Mum.Name}/Hat Socket");
        Carry(Hat, head);
        Assert.True(head.IsHoldingMe(Hat.GameObject));
        Carry(Toy("woolly-hat"), Hat.draggableCollider.Bounds.Center.XY());
        Assert.True(head.IsHoldingMe(Toy("woolly-hat").GameObject));
    }
}
