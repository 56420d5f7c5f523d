using Content;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class DressMirrorTests() : PropTest(Bench)
{
    private const string FORWARD = "Dress mirror/dress-button-right", BACK = "Dress mirror/dress-button-left";

    private static Color Dress => Part<LumaretGlisk>("Fairy").defaultColor;

    private static Color[] Colours => Part<CorvelleTwoFairyColorChange>("Dress mirror").Colors;

    private static void Bench(Stage room) => room.AddDressMirror(600, 604).Fairy();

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
}
