using Content;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class FireflyHornTests() : PropTest(FurnishRoom)
{
    private const string HORN = "Firefly horn";

    private static CorvelleSecondHorn Horn => Part<CorvelleSecondHorn>(HORN);

    private static ParticleSystemEntity Swarm => Horn.fireflies[0];

    private static void FurnishRoom(Stage room)
    {
        room.AddFireflyHorn(600, 700);
        room.AddToy(Gems.New(Pictures.Campsite.GemBlue, Color.Hex(0x4a9fe8)), 900, 700);
    }

    [Fact]
    public void While_it_is_carried_fireflies_come_out_in_the_colour_of_its_gem()
    {
        Color yellow = Horn.GetGemColor();
        AssertSwarms(yellow);

        Carry(Toy("gem-blue"), Part<Socket>($"{HORN}/Gem's place"));
        Assert.NotEqual(yellow, Horn.GetGemColor());
        AssertSwarms(Horn.GetGemColor());

        LeaveAndComeBack();
        AssertSwarms(Horn.GetGemColor());
        Carry(Toy("gem-blue"), new Vector2(11, 1));
        Assert.False(Horn.HasAGemInside());
        Finger hand = Hold(Toy(HORN), new Vector2(5, 4));
        Assert.False(Swarm.IsEmitting);
        hand.Up();
    }

    private void AssertSwarms(Color colour)
    {
        Finger hand = Hold(Toy(HORN), new Vector2(5, 4));
        Assert.Equal((true, colour), (Swarm.IsEmitting, Swarm.startColor));
        hand.Up();
        WaitSeconds(1);
        Assert.False(Swarm.IsEmitting);
    }
}
