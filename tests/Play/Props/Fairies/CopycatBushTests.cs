using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

public class CopycatBushTests() : PropTest(FurnishRoom)
{
    private static CorvelleSecondBushFlowers Bush => Part<CorvelleSecondBushFlowers>("Copycat bush/Flower's place");

    private static string Flowers => Assert.Single(Bush.flowers.Select(flower => flower.Sprite!.Name).Distinct());

    private static bool Glow => Assert.Single(Bush.flowers
        .Select(flower => flower.Transform.GetChild(0).GetComponent<SpriteRenderer>()!)
        .Select(glow => glow is { IsEnabled: true } && glow.GetUnlitColor().A > 0.9f).Distinct());

    private static void FurnishRoom(Stage room)
    {
        room.AddCopycatBush(300, 606);
        room.AddCutFlowers(600, 730, apart: 100);
    }

    [Fact]
    public void At_a_tap_its_buds_open_for_a_moment_unless_they_are_flowers()
    {
        Tap(Part<Clickable>("Copycat bush"));
        Assert.True(IsShown("Buds/Open"));
        WaitSeconds(3);
        Assert.False(IsShown("Buds/Open"));

        Carry(Toy("cut-rose"), Bush.GetComponent<Socket>()!);
        Tap(Part<Clickable>("Copycat bush"));
        Assert.False(IsShown("Buds/Open"));
    }

    [Fact]
    public void All_its_flowers_become_like_the_one_that_is_stuck_into_it_and_glow_until_that_is_taken_out()
    {
        Assert.Equal(("bush-bud", false), (Flowers, Glow));
        foreach (string kind in new string[] { "lily", "rose" })
        {
            Carry(Toy($"cut-{kind}"), Bush.GetComponent<Socket>()!);
            WaitSeconds(1);
            Assert.Equal(($"flower-{kind}", true), (Flowers, Glow));
            LeaveAndComeBack();
            Assert.Equal(($"flower-{kind}", true), (Flowers, Glow));
            Carry(Toy($"cut-{kind}"), 900, 600);
            Assert.Equal(($"flower-{kind}", false), (Flowers, Glow));
        }

        foreach (string kind in new string[] { "daisy", "tulip" }) Carry(Toy($"cut-{kind}"), Bush.GetComponent<Socket>()!);
        WaitSeconds(1);
        Assert.Equal(("flower-tulip", true), (Flowers, Glow)); // though the daisy has just fallen out
    }
}
