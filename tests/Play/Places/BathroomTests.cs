using Content;

namespace Play;

public class BathroomTests() : PlaceTest(Bathroom.Definition)
{
    [Theory]
    [InlineData("Muddy duck", true)]
    [InlineData("Duck", false)]
    public void The_sponge_foams_only_on_what_is_dirty(string duck, bool foams)
    {
        Hold(Toy("Sponge"), Toy(duck).Transform.PositionXY + new Vector2(0, 0.2f));

        Assert.Equal(foams, IsShown("sponge-soapy"));
        Assert.False(IsShown($"{duck}/duck-dirty"));
    }

    [Theory]
    [InlineData(840, 718, true)]
    [InlineData(930, 718, false)] // half off the mat
    public void The_towel_spreads_at_a_tap_only_if_it_lies_wholly_on_the_bath_mat(float x, float y, bool spreads)
    {
        Carry(Toy("Towel"), 600, 700);
        Carry(Toy("Towel"), x, y);
        Assert.False(IsShown("Towel/Flat"));

        Tap(Toy("Towel"));

        Assert.Equal(spreads, IsShown("Towel/Flat"));
    }

    [Fact]
    public void The_open_toilet_swallows_a_toy_which_comes_back_and_the_shut_one_does_not()
    {
        Vector2 bowl = Part<Socket>("Toilet/Open/Inside").Transform.PositionXY + new Vector2(0, 0.4f);
        Vector2 home = Toy("octopus").Transform.PositionXY;

        Carry(Toy("octopus"), bowl);
        Assert.False(IsShown("octopus"));

        Tap("Toilet/Open");
        Carry(Toy("diving-mask"), bowl);
        Assert.True(IsShown("diving-mask"));

        Pass(35);
        Assert.True(IsShown("octopus"));
        AssertNear(home, Toy("octopus").Transform.PositionXY, within: 0.05f);
    }

    [Fact]
    public void The_shower_runs_behind_its_curtain_until_it_is_turned_off()
    {
        Tap("shower-head");
        Tap("shower-curtain-open");
        Restart();
        Assert.True(IsShown("Shower/Water") && IsShown("shower-curtain-closed"));

        Tap("shower-head");

        Assert.False(IsShown("Shower/Water"));
    }
}
