using Content;

namespace Play;

public class HubMusicTests() : PlaceTest(Hub.Definition)
{
    [Theory]
    [InlineData("Moon swing/Front")]
    [InlineData("Rain cloud")]
    public void A_lullaby_begins_anew_and_is_not_sung_over_itself(string singer)
    {
        for (int i = 0; i < 3; i++)
        {
            Tap(singer);
            Pass(2.5f);
        }
        Assert.Equal(1, Voices(Sounds.Music.Lullaby));
    }
}
