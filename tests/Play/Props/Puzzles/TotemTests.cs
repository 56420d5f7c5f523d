using Content;
using Content.Cooking;
using Content.Puzzles;
using GivingTotemsRiddle = Framework.Custom.CorvelleSecondTotems;
using HungryMaskRiddle = Framework.Custom.CorvelleSecodTotemsv2;

namespace Play;

/// <summary>
/// Totems, which take another colour at each tap. They are the locks of two riddles. The giving totems: once all three have the same
/// colour, two hands offer a toy in that colour, which a head takes back. The hungry mask: a child can take the toy in its mouth once all
/// totems have the colour of that toy. Then the next toy comes.
/// </summary>
public class TotemTests : PropTest
{
    private static Socket Hands => Part<Socket>("Giving hands/Gift");

    private static Socket Mouth => Part<Socket>("Hungry mask/Bite");

    private static Draggable? ToyIn(Socket socket) => socket.GetComponentBelow<Draggable>();

    private static Color ColourOf(string part) => Part<SpriteRenderer>(part).GetUnlitColor();

    private static void AddMask(Stage room) => room.AddHungryMask(300, 600, totemXs: [560, 700, 840]);

    [Fact]
    public void All_alike_they_give_a_toy_in_their_colour_and_the_head_takes_it_back()
    {
        Furnish(room => room.AddGivingTotems(350, 600, headX: 900));
        Color yellow = All<GivingTotemsRiddle>().Single().allColors[1];

        // At first, the monkey and the frog are red, and the toucan is pink. A tap turns pink into red, and red into yellow.
        Assert.NotEqual(ColourOf("totem-frog/totem-crest"), ColourOf("totem-toucan/totem-crest"));
        Tap("totem-monkey");
        Tap("totem-toucan");
        Tap("totem-frog");
        Assert.Null(ToyIn(Hands)); // only the toucan isn't yellow yet

        // A finger that stays on a totem for a while counts like a tap.
        Finger slow = Press(Part<Clickable>("totem-toucan"));
        WaitSeconds(0.5f);
        slow.Up();
        WaitSeconds(0.5f);
        Draggable gift = ToyIn(Hands)!;
        Color colour = gift.GetComponentBelow<SpriteRenderer>()!.GetUnlitColor();
        Assert.True(colour.Compare(yellow));
        Assert.Equal(colour, ColourOf("totem-monkey/totem-crest"));

        string name = gift.Name;
        LeaveAndComeBack();
        Assert.Equal(name, ToyIn(Hands)!.Name);
        Assert.Equal(1, Hands.Count);
        Assert.True(ColourOf("totem-monkey/totem-crest").Compare(colour));

        Carry(Toy(name), Part<Socket>("Giving head/Queue"));
        Assert.True(Part<Socket>("Giving head/Queue").HasElement(Toy(name).GetComponent<SocketHandlerBase>()));
    }

    [Fact]
    public void A_mask_keeps_each_toy_until_all_show_its_colour_and_takes_them_back_when_it_is_empty()
    {
        Furnish(AddMask);
        SolveAndTake("toy-purple");
        LeaveAndComeBack();
        Assert.False(ToyIn(Mouth)!.draggableCollider.IsEnabled); // no finger can take it
        foreach (string toy in new string[] { "toy-green", "toy-blue", "toy-red", "toy-yellow" }) SolveAndTake(toy);
        Assert.Null(ToyIn(Mouth));
        Assert.True(IsShown("Hungry mask/mask-mouth-1")); // the shut mouth

        Carry(Toy("toy-red"), Part<Socket>("Hungry mask/Belly"));
        WaitSeconds(1.5f);
        Assert.Equal("toy-red", ToyIn(Mouth)!.Name);
        SolveAndTake("toy-red");

        void SolveAndTake(string toy)
        {
            Draggable kept = ToyIn(Mouth)!;
            Assert.Equal(toy, kept.Name);
            Assert.False(kept.draggableCollider.IsEnabled);
            GiveTotemsColourOfToy();
            Assert.True(kept.draggableCollider.IsEnabled);
            Carry(kept, 1000, 740);
        }
    }

    [Fact]
    public void What_a_finger_pulls_out_while_another_taps_a_totem_can_be_taken_again()
    {
        Furnish(AddMask);
        GiveTotemsColourOfToy();
        Draggable kept = ToyIn(Mouth)!;
        Finger finger = Press(kept);
        Tap("totem-cat");
        finger.MoveTo(10, 1, frames: 8).Up();
        WaitSeconds(1);
        Press(kept).Up(); // fails if no finger can take the toy
    }

    [Fact]
    public void The_mask_eats_fruit()
    {
        Furnish(room =>
        {
            AddMask(room);
            room.AddToy(Foods.Mango, 100, 740);
        });
        Carry(Toy("mango"), 300, 520); // to the mouth
        Assert.False(IsShown("mango"));
    }

    /// <summary>Taps the totems of the mask until all have the colour of the toy in its mouth.</summary>
    private void GiveTotemsColourOfToy()
    {
        HungryMaskRiddle riddle = All<HungryMaskRiddle>().Single();
        foreach (HungryMaskRiddle.Totem totem in riddle.totemList)
        {
            while (totem.colorEnum != riddle.spawnedDraggableColor) Tap(totem.totemClickable);
        }
    }
}
