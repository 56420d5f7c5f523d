using Content;
using Content.Shops;

namespace Play;

public class CheckoutTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddCheckout(850, 690);
        room.Food(Icons.Watermelon, 200, 740, high: 46);
        room.Food(Icons.Lollipop, 1250, 740, high: 56);
    }

    [Fact]
    public void Goods_left_on_the_belt_lie_before_the_counter_at_the_next_visit()
    {
        Socket belt = Part<Socket>("Belt/Inside");
        Carry(Toy("watermelon"), belt.Transform.PositionXY + new Vector2(0, 0.4f));
        Assert.True(Toy("watermelon").IsChildOf(belt));

        LeaveAndComeBack();
        Pass(2);

        Assert.False(Toy("watermelon").IsChildOf(Part<Socket>("Belt/Inside")));
        Assert.True(Toy("watermelon").Transform.Y < Part<Transform>("Checkout").Y);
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
        Pass(2);
        Assert.True(Runs());

        bool Runs()
        {
            SpriteRenderer band = Part<SpriteRenderer>("Band/belt-strip");
            Sprite? before = band.Sprite;
            Pass(0.25f);
            return band.Sprite != before;
        }
    }
}
