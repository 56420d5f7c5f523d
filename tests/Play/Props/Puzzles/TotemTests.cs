using Content.Cooking;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

public class TotemTests : PropTest
{
    private static Socket Hands => Part<Socket>("Giving hands/Gift");

    private static Socket Mouth => Part<Socket>("Hungry mask/Bite");

    private static Draggable? Inside(Socket socket) => socket.GetComponentBelow<Draggable>();

    private static Color ColourOf(string part) => Part<SpriteRenderer>(part).GetUnlitColor();

    [Fact]
    public void All_alike_they_give_a_toy_in_their_colour_and_the_head_takes_it_back()
    {
        Furnish(room => room.AddGivingTotems(350, 600, headX: 900));
        CorvelleSecondTotems riddle = All<CorvelleSecondTotems>().Single();
        Assert.NotEqual(ColourOf("totem-frog/totem-crest"), ColourOf("totem-toucan/totem-crest"));
        Tap("totem-monkey");
        Tap("totem-toucan");
        Tap("totem-frog");
        Assert.Null(Inside(Hands));

        Finger slow = Press(Part<Clickable>("totem-toucan"));
        WaitSeconds(0.5f);
        slow.Up();
        WaitSeconds(0.5f);
        Draggable gift = Inside(Hands)!;
        Color colour = gift.GetComponentBelow<SpriteRenderer>()!.GetUnlitColor();
        Assert.True(colour.Compare(riddle.allColors[1]));
        Assert.Equal(colour, ColourOf("totem-monkey/totem-crest"));

        string name = gift.Name;
        LeaveAndComeBack();
        Assert.Equal((name, 1), (Inside(Hands)!.Name, Hands.Count));
        Assert.True(ColourOf("totem-monkey/totem-crest").Compare(colour));
        Carry(Toy(name), Part<Socket>("Giving head/Queue"));
        Assert.True(Part<Socket>("Giving head/Queue").HasElement(Toy(name).GetComponent<SocketHandlerBase>()));
    }

    [Fact]
    public void A_mask_keeps_each_toy_until_all_show_its_colour_and_takes_them_back_when_it_is_empty()
    {
        Furnish(room => room.AddHungryMask(300, 600, 560, 700, 840));
        SolveAndTake("toy-purple");
        LeaveAndComeBack();
        Assert.False(Inside(Mouth)!.draggableCollider.IsEnabled);
        foreach (string toy in new string[] { "toy-green", "toy-blue", "toy-red", "toy-yellow" }) SolveAndTake(toy);
        Assert.Null(Inside(Mouth));
        Assert.True(IsShown("Hungry mask/mask-mouth-1"));

        Carry(Toy("toy-red"), Part<Socket>("Hungry mask/Belly"));
        WaitSeconds(1.5f);
        Assert.Equal("toy-red", Inside(Mouth)!.Name);
        SolveAndTake("toy-red");

        void SolveAndTake(string toy)
        {
            Draggable kept = Inside(Mouth)!;
            Assert.Equal((toy, false), (kept.Name, kept.draggableCollider.IsEnabled));
            Solve();
            Assert.True(kept.draggableCollider.IsEnabled);
            Carry(kept, 1000, 740);
        }
    }

    [Fact]
    public void What_a_finger_pulls_out_while_another_taps_a_totem_can_be_taken_again()
    {
        Furnish(room => room.AddHungryMask(300, 600, 560, 700, 840));
        Solve();
        Draggable kept = Inside(Mouth)!;
        Finger finger = Press(kept);
        Tap("totem-cat");
        finger.MoveTo(10, 1, frames: 8).Up();
        WaitSeconds(1);
        Press(kept).Up();
    }

    [Fact]
    public void The_mask_eats_fruit()
    {
        Furnish(room =>
        {
            room.AddHungryMask(300, 600, 560, 700, 840);
            room.AddToy(Foods.Mango, 100, 740);
        });
        Carry(Toy("mango"), 300, 520);
        Assert.False(IsShown("mango"));
    }

    private void Solve()
    {
        CorvelleSecodTotemsv2 riddle = All<CorvelleSecodTotemsv2>().Single();
        foreach (CorvelleSecodTotemsv2.Totem totem in riddle.totemList)
        {
            while (totem.colorEnum != riddle.spawnedDraggableColor) Tap(totem.totemClickable);
        }
    }
}
