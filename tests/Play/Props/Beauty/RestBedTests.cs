using Content;
using Content.Beauty;

namespace Play;

/// <summary>Tests of a bed in which people snore now and then while they sleep.</summary>
public class RestBedTests() : PropTest(FurnishRoom)
{
    private const float MAX_SECONDS_BETWEEN_SNORES = 120;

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
        (string Name, PersonVoice Voice)[] sleepers = [("Pia", Sounds.Voice.Baby), ("Hugo", Sounds.Voice.Boy), ("Dad", Sounds.Voice.Man)];
        foreach ((string name, PersonVoice voice) in sleepers)
        {
            Carry(Toy(name), Part<Socket>("Rest bed/Bed"));
            AwaitSnore(voice);
            if (name == "Dad")
            {
                // He snores on after a return.
                LeaveAndComeBack();
                AwaitSnore(voice);
            }
            Carry(Toy(name), 260, 700); // onto the floor beside the bed
            AssertStaysSilent(voice.Snore, seconds: 12);
        }
    }

    private void AwaitSnore(PersonVoice voice) =>
        WaitUntil(() => CountPlaying(voice.Snore) == 1, maxSeconds: MAX_SECONDS_BETWEEN_SNORES);
}
