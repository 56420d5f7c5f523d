using Content;
using Content.Music;
using Framework.Extensions;

namespace Play;

public class DanceFloorTests() : PropTest(FurnishRoom)
{
    private const float SOME_MOVES = 4; // seconds

    private static CharacterDanceMoves Floor => Find<CharacterDanceMoves>();

    private static void FurnishRoom(Stage room)
    {
        Holder dancers = room.AddDanceFloor(683, 752);
        room.AddDjStand(683, 606, dancers);
        dancers.AddDancer(ClubPeople.Winston, -250, -30);
        room.AddPerson(ClubPeople.Bubba, 1250, 700);
    }

    [Fact]
    public void Whoever_stands_there_dances_until_the_last_song_has_ended()
    {
        Carry(Toy("Bubba"), 820, 500);
        Assert.InRange(Toy("Bubba").GetLowestPoint, Floor.limiterCollider!.Bounds.Min.Y, Floor.limiterCollider.Bounds.Max.Y);
        Assert.Equal((0, 0), (Dances("Winston"), Dances("Bubba")));

        for (int song = 0; song < Sounds.Club.DjSongs.Length; song++)
        {
            Tap("DJ stand");
            AwaitThreads(() => Sounds.Club.DjSongs[song].Value.IsReady);
            Assert.Equal(1, CountPlaying(Sounds.Club.DjSongs[song]));
            Assert.True(Dances("Winston") > 20 && Dances("Bubba") > 20);
        }
        Tap("DJ stand");
        WaitSeconds(1);
        Assert.Equal((0, 0), (Dances("Winston"), Dances("Bubba")));
        Assert.All(All<CharacterController>(), person => Assert.Equal(0, TiltOf(person)));
    }

    [Fact]
    public void A_pause_or_a_visit_elsewhere_sends_nobody_off()
    {
        Tap("DJ stand");
        AwaitThreads(() => Sounds.Club.DjSongs[0].Value.IsReady);
        WaitSeconds(SOME_MOVES);
        PauseAndResume();
        Assert.True(Dances("Winston") > 20);

        LeaveAndComeBack();
        Assert.True(Dances("Winston") > 20);
        Carry(Toy("Winston"), 1200, 700);
        Assert.Equal((0, 0), (Dances("Winston"), Floor.characterSocket!.Count));
    }

    private float Dances(string who) => MeasureMovement(() => TiltOf(Person(who).socketData.handRight!.Transform.Parent));
}
