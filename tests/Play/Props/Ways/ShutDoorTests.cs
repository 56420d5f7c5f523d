using Content;
using Content.Ways;

namespace Play;

public class ShutDoorTests() : PropTest(Bench)
{
    private static readonly SoundAsset _first = Sounds.Voice.Girl.Giggle;
    private static readonly SoundAsset _second = Sounds.Voice.Man.Hello;

    private static void Bench(Stage room) =>
        room.AddFurniture("House", 640, 640).ShutDoor(Pictures.Street.SchoolDoorClosed, Sounds.Door.Knock, _first, _second);

    [Fact]
    public void Whoever_knocks_is_answered_a_moment_later_by_one_after_the_other()
    {
        Tap("House/Shut door");
        Assert.Equal((1, 0, 0), (Voices(Sounds.Door.Knock), Voices(_first), Voices(_second)));
        PassUntil(() => Voices(_first) > 0, atMost: 1);

        Tap("House/Shut door");
        PassUntil(() => Voices(_second) > 0, atMost: 1);
    }
}
