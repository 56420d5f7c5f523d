using Content;
using Content.Animals;
using Content.Shops;

namespace Play;

public class CheckoutTests() : PropTest(FurnishRoom)
{
    private static bool IsSelling => IsShown("Till/Screens/Selling");

    private static string Price => Part<TextMesh>("Till/Lettering").Text;

    private static void FurnishRoom(Stage room)
    {
        room.AddCheckout(850, 690);
        room.AddFood(Icons.Watermelon, 200, 740, height: 46);
        room.AddFood(Icons.Lollipop, 1250, 740, height: 56);
        room.AddToy(Content.Toy.FromPicture(Icons.TeddyBear, Stuff.Plush, height: 70).ForSale(), 300, 740);
        room.AddToy(Clothes.Tee.In(0xf2795f).Make().ForSale(), 420, 740);
        room.AddCoin(520, 740);
        room.AddPet(Species.Cat, 1300, 740);
        room.AddToy(Banknotes.Green, 600, 740);
    }

    [Theory, InlineData("coin"), InlineData("banknote")]
    public void Money_goes_into_the_till_and_grows_back(string money)
    {
        Draggable paid = Toy(money);
        Carry(paid, Part<Socket>("Till/Inside"));
        Assert.False(paid.GameObject.IsActiveInHierarchy);
        WaitSeconds(paid.respawnInterval + 1);
        Assert.NotNull(Reach.FindTouchableSpot(paid));
    }

    [Theory, InlineData("watermelon"), InlineData("Cat")]
    public void Goods_and_pets_are_weighed(string name)
    {
        Carry(Toy(name), Part<Socket>("Scale/Spot"));
        Assert.True(Toy(name).IsChildOf(Part<Socket>("Scale/Spot")));
    }

    [Fact]
    public void What_is_drawn_over_the_scanner_is_paid_and_seen_on_the_screen_until_it_rests()
    {
        DrawOverScanner("watermelon");
        Assert.False(IsSelling);

        DrawOverScanner("teddy-bear");
        Assert.True(IsSelling && IsShown("Till/Drawer") && IsShown("Till/Lettering"));
        Assert.Equal("$1.75", Price);
        Assert.True(Toy("teddy-bear").GetComponent<Framework.Extensions.DataHolderBool>()!.values[0]);
        SpriteRenderer picture = Part<Transform>("Selling/Sold").GetComponentBelow<SpriteRenderer>()!;
        Assert.InRange(picture.Bounds.Size.Y, 0.3f, 0.4f);
        Assert.NotNull(Part<Transform>("Till/Receipts").GetComponentBelow<Draggable>());

        WaitSeconds(2);
        DrawOverScanner("tee");
        WaitSeconds(2);
        Assert.True(IsSelling);
        Assert.Single(Part<Transform>("Selling/Sold").Children);
        WaitSeconds(1.5f);
        Assert.False(IsSelling || IsShown("Till/Drawer") || IsShown("Till/Lettering"));
    }

    [Fact]
    public void The_same_thing_beeps_again_only_after_it_was_away()
    {
        DrawOverScanner("teddy-bear");
        WaitSeconds(3.5f);
        DrawOverScanner("teddy-bear");
        Assert.False(IsSelling);
        WaitSeconds(1.6f);
        DrawOverScanner("teddy-bear");
        Assert.True(IsSelling);
    }

    [Fact]
    public void A_till_that_was_left_in_the_middle_of_a_sale_rests_at_the_next_visit_and_sells_again()
    {
        DrawOverScanner("teddy-bear");
        LeaveAndComeBack();
        Assert.False(IsSelling || IsShown("Till/Drawer") || IsShown("Till/Lettering"));

        DrawOverScanner("teddy-bear");
        Assert.True(IsSelling && IsShown("Till/Lettering"));
        Assert.Single(Part<Transform>("Selling/Sold").Children);
    }

    [Fact]
    public void Goods_left_on_the_belt_lie_before_the_counter_at_the_next_visit()
    {
        Socket belt = Part<Socket>("Belt/Inside");
        Carry(Toy("watermelon"), belt.Transform.PositionXY + new Vector2(0, 0.4f));
        Assert.True(Toy("watermelon").IsChildOf(belt));

        LeaveAndComeBack();
        WaitSeconds(2);

        Assert.False(Toy("watermelon").IsChildOf(Part<Socket>("Belt/Inside")));
        Assert.True(Toy("watermelon").Transform.Y < Part<Transform>("Checkout").Y);
    }

    [Theory, InlineData(-206), InlineData(-150), InlineData(8), InlineData(394)] // beside the belt, before scanner, till and scale
    public void Goods_let_go_a_little_low_anywhere_at_the_counter_stand_on_it(float x)
    {
        Draggable melon = Toy("watermelon");
        Carry(melon, Here.Place.Point(850 + x, 590) + new Vector2(0, melon.Transform.Y - melon.GetLowestPoint));
        Assert.Equal("Counters", melon.Transform.Parent!.Parent!.Name);
    }

    [Fact]
    public void The_belt_runs_only_while_it_is_empty()
    {
        Vector2 belt = Part<Socket>("Belt/Inside").Transform.PositionXY + new Vector2(0, 0.4f);
        Assert.True(Runs());

        Carry(Toy("watermelon"), belt - new Vector2(0.6f, 0));
        Carry(Toy("lollipop"), belt + new Vector2(0.6f, 0));
        Carry(Toy("watermelon"), 100, 740);
        Assert.False(Runs());

        Carry(Toy("lollipop"), 1250, 740);
        Assert.True(Runs());

        Carry(Toy("lollipop"), belt);
        LeaveAndComeBack();
        WaitSeconds(2);
        Assert.True(Runs());

        bool Runs()
        {
            SpriteRenderer band = Part<SpriteRenderer>("Band/belt-strip");
            Sprite? before = band.Sprite;
            WaitSeconds(0.25f);
            return band.Sprite != before;
        }
    }

    private void DrawOverScanner(string toy)
    {
        Vector2 home = Toy(toy).Transform.PositionXY;
        Finger finger = Hold(Toy(toy), Part<Zone>("Scanner/Plate").Transform.PositionXY);
        finger.MoveTo(home).Up();
        WaitSeconds(0.3f);
    }
}
