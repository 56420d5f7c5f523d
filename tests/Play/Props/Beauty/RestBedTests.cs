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
        const float LONGEST_BETWEEN_SNORES = 120; // seconds
        (string Name, PersonVoice Voice)[] sleepers = [("Pia", Sounds.Voice.Baby), ("Hugo", Sounds.Voice.Boy), ("Dad", Sounds.Voice.Man)];
        foreach ((string name, PersonVoice voice) in sleepers)
        {
            Carry(Toy(name), Part<Socket>("Rest bed/Bed"));
            WaitUntil(() => CountPlaying(voice.Snore) == 1, maxSeconds: LONGEST_BETWEEN_SNORES);
            if (name == "Dad")
            {
                LeaveAndComeBack();
                WaitUntil(() => CountPlaying(voice.Snore) == 1, maxSeconds: LONGEST_BETWEEN_SNORES);
            }
            Carry(Toy(name), 260, 700);
            AssertStaysSilent(voice.Snore, seconds: 12);
        }
    }
}
