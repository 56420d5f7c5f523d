using Content;
using Framework.Custom;

namespace Play;

public class ClubTests() : PlaceTest(Club.Definition)
{
    [Fact]
    public void Whoever_begins_to_play_silences_the_others()
    {
        Carry(Toy("coin"), Find<JukeBox>().coinSocket!);
        foreach (string player in (string[])["DJ stand", "jukebox-play", "disco-button", "Footlight 3", "DJ stand", "disco-button"])
        {
            Tap(player);
            Assert.Equal(1, Sounds.PlayedInPlaces.Sum(Voices));
        }
    }
}
