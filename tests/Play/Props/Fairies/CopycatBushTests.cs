using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of a bush with buds, into which a cut flower can be stuck. All buds then turn into such flowers, and glow until the cut one is
/// taken out.
/// </summary>
public class CopycatBushTests() : PropTest(FurnishRoom)
{
    private static CorvelleSecondBushFlowers Bush => Part<CorvelleSecondBushFlowers>("Copycat bush/Flower's place");

    private static Socket PlaceForCutFlower => Bush.GetComponent<Socket>()!;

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

        Carry(Toy("cut-rose"), PlaceForCutFlower);
        Tap(Part<Clickable>("Copycat bush"));
        Assert.False(IsShown("Buds/Open")); // there are roses instead of buds
    }

    [Fact]
    public void All_its_flowers_become_like_the_one_that_is_stuck_into_it_and_glow_until_that_is_taken_out()
    {
        AssertAllFlowersAre("bush-bud", areGlowing: false);
        foreach (string kind in new string[] { "lily", "rose" })
        {
            Carry(Toy($"cut-{kind}"), PlaceForCutFlower);
            WaitSeconds(1);
            AssertAllFlowersAre($"flower-{kind}", areGlowing: true);
            LeaveAndComeBack();
            AssertAllFlowersAre($"flower-{kind}", areGlowing: true);

            Carry(Toy($"cut-{kind}"), 900, 600);
            AssertAllFlowersAre($"flower-{kind}", areGlowing: false);
        }

        // A second flower pushes the first one out, which must not end the glow.
        Carry(Toy("cut-daisy"), PlaceForCutFlower);
        Carry(Toy("cut-tulip"), PlaceForCutFlower);
        WaitSeconds(1);
        AssertAllFlowersAre("flower-tulip", areGlowing: true);
    }

    private static void AssertAllFlowersAre(string picture, bool areGlowing) => Assert.All(Bush.flowers, flower =>
    {
        Assert.Equal(picture, flower.Sprite!.Name);
        Assert.Equal(areGlowing, IsGlowing(flower));
    });

    /// <summary>Returns whether the glow of a flower has faded in.</summary>
    private static bool IsGlowing(SpriteRenderer flower)
    {
        SpriteRenderer glow = flower.Transform.GetChild(0).GetComponent<SpriteRenderer>()!;
        return glow.IsEnabled && glow.GetUnlitColor().A > 0.9f;
    }
}
