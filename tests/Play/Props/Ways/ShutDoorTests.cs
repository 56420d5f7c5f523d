using Content;
using Content.Ways;

namespace Play;

public class ShutDoorTests() : PropTest(FurnishRoom)
{
    private static readonly SoundAsset _first = Sounds.Voice.Girl.Giggle;
    private static readonly SoundAsset _second = Sounds.Voice.Man.Hello;

    private static void FurnishRoom(Stage room) =>
        room.AddFurniture("House", 640, 640).ShutDoor(Pictures.Street.SchoolDoorClosed, Sounds.Door.Knock, _first, _second);

    [Fact]
    public void Whoever_knocks_is_answered_a_moment_later_by_one_after_the_other()
    {
        Tap("House/Shut door");
        Assert.Equal((1, 0, 0), (CountPlaying(Sounds.Door.Knock), CountPlaying(_first), CountPlaying(_second)));
        WaitUntil(() => CountPlaying(_first) > 0, maxSeconds: 1);

        Tap("House/Shut door");
        WaitUntil(() => CountPlaying(_second) > 0, maxSeconds: 1);
    }
}
