using Content;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of a mirror with two buttons. They give whoever stands before it a dress of the next colour, or of the one before. If a fairy and
/// a person stand there, the buttons dress the person.
/// </summary>
public class DressMirrorTests() : PropTest(FurnishRoom)
{
    private const string FORWARD = "/dress-button-right";
    private const string BACK = "/dress-button-left";

    private static Color FairysDressColour => Part<LumaretGlisk>("Fairy").defaultColor;

    private static Color[] Colours => Part<CorvelleTwoFairyColorChange>("Dress mirror/Fairy's place").Colors;

    private static void FurnishRoom(Stage room)
    {
        room.AddDressMirror(600, 604).AddFairy();
        room.AddPerson(Cast.Mum, 1000, 700);
    }

    [Fact]
    public void The_buttons_go_through_the_dresses_both_ways_also_for_a_fairy_who_was_there_already()
    {
        int worn = 0; // in Colours. The fairy's own dress has none of these, and the mirror counts it as the first
        foreach (Action interrupt in new[] { () => { }, LeaveAndComeBack, Restart })
        {
            interrupt();
            for (int press = 0; press < 3; press++)
            {
                PressButton(FORWARD);
                worn = (worn + 1) % Colours.Length;
                Assert.Equal(Colours[worn], FairysDressColour);
            }
        }

        // Once round all colours, backwards.
        for (int press = 0; press < Colours.Length; press++) PressButton(BACK);
        Assert.Equal(Colours[worn], FairysDressColour);
    }

    [Fact]
    public void They_do_nothing_once_she_has_left()
    {
        Carry(Toy("Fairy"), new Vector2(10, 4)); // away from the mirror
        Color before = FairysDressColour;
        PressButton(FORWARD);
        Assert.Equal(before, FairysDressColour);

        Carry(Toy("Fairy"), Part<Socket>("Dress mirror/Fairy's place"));
        PressButton(FORWARD);
        Assert.NotEqual(before, FairysDressColour);
    }

    [Fact]
    public void Whoever_stands_beside_her_gets_another_dress_first()
    {
        Color before = FairysDressColour;
        Carry(Toy("Mum"), Part<Socket>("Dress mirror/Standing place"));
        foreach (Action interrupt in new[] { () => { }, LeaveAndComeBack, Restart })
        {
            interrupt();
            Outfit shirt = Toy("Mum").GetComponentsBelow<Outfit>().Single(garment => garment.isShirt);
            Color shirtBefore = ColourOf(shirt);
            PressButton(FORWARD);
            Assert.NotEqual(shirtBefore, ColourOf(shirt));
        }
        Assert.Equal(before, FairysDressColour);

        Carry(Toy("Mum"), 1000, 700); // away from the mirror
        PressButton(FORWARD);
        Assert.NotEqual(before, FairysDressColour);
    }

    private static Color ColourOf(Outfit shirt) => shirt.torsoClone![0].Color;

    /// <summary>Taps a button. The mirror has a pair for people, one for fairies, and a grey one for when nobody is there.</summary>
    private void PressButton(string path) => Tap(All<Clickable>().Last(button => button.Transform.Path.EndsWith(path)));
}
