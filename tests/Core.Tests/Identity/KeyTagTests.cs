namespace Core.Tests;

/// <summary>A <see cref="KeyTag"/> names a kind of thing. Things of other apps have tags of their own, so the name decides.</summary>
public class KeyTagTests : GameTest
{
    [Fact]
    public void Key_tags_are_equal_by_name()
    {
        KeyTag cup = new() { Name = "Cup" };
        KeyTag otherCup = new() { Name = "Cup" };
        KeyTag shouting = new() { Name = "CUP" };
        Assert.True(cup == otherCup);
        Assert.True(cup.Equals(otherCup));
        Assert.Equal(0, Array.IndexOf([otherCup], cup)); // lists find a tag by its name, too
        Assert.True(cup != shouting);
        Assert.True(cup != null);
        Assert.False(cup!.Equals(null));

        Object.DestroyNow(otherCup);
        Assert.True(otherCup == null);
        Assert.False(cup == otherCup);
    }
}
