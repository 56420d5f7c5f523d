namespace Core.Tests;

public class KeyTagTests : GameTest
{
    [Fact]
    public void Key_tags_are_equal_by_name()
    {
        KeyTag cup = new() { Name = "Cup" };
        KeyTag otherCup = new() { Name = "Cup" };
        KeyTag shouting = new() { Name = "CUP" };
        Assert.Equal((true, true, true), (cup == otherCup, cup.Equals(otherCup), new[] { otherCup }.Contains(cup)));
        Assert.Equal((true, true, false), (cup != shouting, cup != null, cup!.Equals(null)));

        Object.DestroyNow(otherCup);
        Assert.Equal((true, false), (otherCup == null, cup == otherCup));
    }
}
