using Content;
using Content.Beauty;

namespace Play;

/// <summary>Tests of a bed that tans whoever lies on it for a while, in the shade that its sun shows.</summary>
public class TanningBedTests() : PropTest(FurnishRoom)
{
    private static Color Preview => Part<SpriteRenderer>("Sun/tanning-preview").GetUnlitColor();

    private static void FurnishRoom(Stage room)
    {
        room.AddTanningBed(640, 612);
        room.AddPerson(Cast.Grandpa, 160, 700);
        room.AddPerson(Cast.Pia, 1000, 700);
        room.AddPerson(Cast.Mum, 1200, 700);
    }

    [Fact]
    public void Everybody_is_offered_shades_that_are_a_little_darker_than_they_are()
    {
        HashSet<Color> offered = [];
        foreach (string name in new string[] { "Grandpa", "Pia", "Mum" })
        {
            Carry(Toy(name), Part<Socket>("Tanning bed/Bed"));
            offered.Clear();
            for (int press = 0; press < 5; press++)
            {
                offered.Add(Preview);
                Tap("Tanning bed/arrow-right");
            }
            Assert.Equal(2, offered.Count);
            Assert.All(offered, shade => Assert.InRange(Person(name).skinColor.R - shade.R, 0.03f, 0.17f));
            Carry(Toy(name), 260, 700);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_shade_wears_off_also_when_the_child_leaves(bool leaves)
    {
        Carry(Toy("Grandpa"), Part<Socket>("Tanning bed/Bed"));
        Color naturalColor = Person("Grandpa").skinColor;
        Tap("Tanning bed/tanning-start");
        Assert.True(IsShown("tanning-bed-glow"));
        Tap("Tanning bed/arrow-left"); // from the first shade to the last
        Color chosen = Preview;
        Carry(Toy("Grandpa"), 160, 700);
        Carry(Toy("Pia"), Part<Socket>("Tanning bed/Bed")); // the bed's sun now shows shades for her
        WaitSeconds(3);
        Assert.Equal(chosen, Person("Grandpa").Head!.GetUnlitColor());
        Assert.Equal(naturalColor, Person("Grandpa").skinColor);

        if (leaves) LeaveAndComeBack();
        else WaitSeconds(30);
        Assert.Equal(naturalColor, Person("Grandpa").Head!.GetUnlitColor());
        Assert.False(IsShown("tanning-bed-glow"));
        Assert.Equal(Person("Pia").skinColor, Person("Pia").Head!.GetUnlitColor());
    }
}
