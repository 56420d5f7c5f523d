using Content;
using Content.Music;
using Framework.Actions;

namespace Play;

public class DrumKitTests() : PropTest(FurnishRoom)
{
    private static bool IsHeard => Part<ActionAudioControl>("Drum kit/Seat").control.volume > 0;

    private static void FurnishRoom(Stage room)
    {
        room.AddDrumKit(683, 612);
        room.AddPerson(ClubPeople.Quincy, 250, 700).Holds(DrumKits.NewDrumStick()).Holds(DrumKits.NewDrumStick(), Side.Right);
    }

    [Fact]
    public void A_drummer_is_heard_while_a_hand_holds_a_stick_also_after_a_restart()
    {
        Assert.False(IsHeard);
        Carry(Toy("Quincy"), Part<Socket>("Drum kit/Seat"));
        Assert.True(IsHeard);

        Restart();
        Assert.True(IsHeard);
        Carry(Toy("drum-stick"), 1100, 700);
        Assert.True(IsHeard);
        Carry(Toy("Quincy/drum-stick"), 1200, 700);
        Assert.False(IsHeard);

        Carry(Toy("drum-stick"), Person("Quincy").socketData.handLeft!);
        Assert.True(IsHeard);
        Carry(Toy("Quincy"), 250, 700);
        Assert.False(IsHeard);
    }

    [Theory]
    [InlineData(0, -150)] // on the drummer, of whom the drums hide all but the head
    [InlineData(-90, -80)] // on a drum
    public void A_stick_that_is_let_go_over_the_drums_is_given_to_whoever_sits_there(float x, float y)
    {
        Carry(Toy("Quincy/drum-stick"), 1100, 700);
        Carry(Toy("Quincy/drum-stick"), 1200, 700);
        Carry(Toy("Quincy"), Part<Socket>("Drum kit/Seat"));
        Assert.False(IsHeard);

        Carry(Toy("drum-stick"), 683 + x, 612 + y);
        Assert.True(IsHeard);
        Carry(Toy("drum-stick"), 683 + x, 612 + y);
        Assert.Equal((1, 1), (Person("Quincy").socketData.handRight!.Count, Person("Quincy").socketData.handLeft!.Count));
    }
}
