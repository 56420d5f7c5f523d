using Content;
using Content.Beauty;

namespace Play;

public class RestBedTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddRestBed(640, 612);
        room.AddPerson(Cast.Dad, 160, 700);
        room.AddPerson(Cast.Pia, 1000, 700);
        room.AddPerson(Cast.Hugo, 1200, 700);
    }

    [Fact]
    public void Each_snores_in_the_voice_of_their_kind_until_they_are_up()
    {
        foreach ((string name, PersonVoice voice) in new (string, PersonVoice)[] { ("Pia", Sounds.Voice.Baby), ("Hugo", Sounds.Voice.Boy), ("Dad", Sounds.Voice.Man) })
        {
            Carry(Toy(name), Part<Socket>("Rest bed/Bed"));
            WaitUntil(() => CountPlaying(voice.Snore) == 1, maxSeconds: 120);
            if (name == "Dad")
            {
                LeaveAndComeBack();
                WaitUntil(() => CountPlaying(voice.Snore) == 1, maxSeconds: 120);
            }
            Carry(Toy(name), 260, 700);
            AssertStaysSilent(voice.Snore, seconds: 12);
        }
    }
}
