using Content;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class DressMirrorTests() : PropTest(FurnishRoom)
{
    private const string FORWARD = "/dress-button-right";
    private const string BACK = "/dress-button-left";

    private static Color Dress => Part<LumaretGlisk>("Fairy").defaultColor;

    private static Color[] Colours => Part<CorvelleTwoFairyColorChange>("Dress mirror/Fairy's place").Colors;

    private static void FurnishRoom(Stage room)
    {
        room.AddDressMirror(600, 604).AddFairy();
        room.AddPerson(Cast.Mum, 1000, 700);
    }

    private void Press(string path) => Tap(All<Clickable>().Last(button => button.Transform.Path.EndsWith(path)));

    [Fact]
    public void The_buttons_go_through_the_dresses_both_ways_also_for_a_fairy_who_was_there_already()
    {
        int worn = 0; // she came in another one
        foreach (Action later in new[] { () => { }, LeaveAndComeBack, Restart })
        {
            later();
            for (int press = 0; press < 3; press++)
            {
                Press(FORWARD);
                worn = (worn + 1) % Colours.Length;
                Assert.Equal(Colours[worn], Dress);
            }
        }
        for (int press = 0; press < Colours.Length; press++) Press(BACK);
        Assert.Equal(Colours[worn], Dress);
    }

    [Fact]
    public void They_do_nothing_once_she_has_left()
    {
        Carry(Toy("Fairy"), new Vector2(10, 4));
        Color before = Dress;
        Press(FORWARD);
        Assert.Equal(before, Dress);
        Carry(Toy("Fairy"), Part<Socket>("Dress mirror/Fairy's place"));
        Press(FORWARD);
        Assert.NotEqual(before, Dress);
    }

    [Fact]
    public void Whoever_stands_beside_her_gets_another_dress_first()
    {
        Color fairys = Dress;
        Carry(Toy("Mum"), Part<Socket>("Dress mirror/Standing place"));
        foreach (Action later in new[] { () => { }, LeaveAndComeBack, Restart })
        {
            later();
            Outfit worn = Toy("Mum").GetComponentsBelow<Outfit>().Single(garment => garment.isShirt);
            Color before = worn.torsoClone![0].Color;
            Press(FORWARD);
            Assert.NotEqual(before, worn.torsoClone![0].Color);
        }
        Assert.Equal(fairys, Dress);

        Carry(Toy("Mum"), 1000, 700);
        Press(FORWARD);
        Assert.NotEqual(fairys, Dress);
    }
}
