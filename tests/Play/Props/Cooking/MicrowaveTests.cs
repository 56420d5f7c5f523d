using Content;
using Content.Cooking;
using Framework.Extensions;
using static Content.Pictures.Cooking;

namespace Play;

public class MicrowaveTests() : PropTest(FurnishRoom)
{
    private static MicrowaveOven Oven => Part<MicrowaveOven>("Microwave");

    /// <summary>The seconds that the microwave's display shows.</summary>
    private static int Timer => Oven.intToSpritesConverter!.currentShowingNumber;

    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Table", 683, 640).AddMicrowave(0, -120);
        room.AddPopcorn(300, 720);
        room.AddToy(SpoonMetal, Stuff.LightMetal, 950, 720);
        room.AddPerson(Cast.Ollie, 1150, 728);
    }

    [Fact]
    public void Corn_turns_and_puffs_up_while_it_counts_down_and_then_all_is_still()
    {
        PutIn("Popcorn bag");
        Tap("Start");
        Assert.True(MeasureMovement(() => Toy("Popcorn bag").Transform.X) > 0.1f);
        Assert.True(IsShown("popcorn-puffed"));
        Assert.Equal(5, Timer);
        Assert.Equal(1, CountPlaying(Sounds.Appliance.Microwave));

        WaitSeconds(6);

        Assert.False(Oven.isOn);
        Assert.Equal(0, Timer);
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Microwave));
        Assert.Equal(0, MeasureMovement(() => Toy("Popcorn bag").Transform.X));
    }

    [Fact]
    public void An_open_door_makes_it_wait_and_what_is_taken_out_in_time_stays_flat()
    {
        PutIn("Popcorn bag");
        Tap("Start");
        WaitSeconds(0.5f);
        Tap("microwave-door-1");
        int secondsLeft = Timer;
        Carry(Toy("Popcorn bag"), 300, 720);
        Assert.Equal(secondsLeft, Timer);
        Assert.False(IsShown("popcorn-puffed"));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Microwave));

        Tap("microwave-door-3");
        WaitSeconds(2.5f);
        Assert.Equal(secondsLeft - 2, Timer);
        Assert.False(IsShown("popcorn-puffed"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_the_middle_it_goes_on_to_its_end(bool isClosed)
    {
        PutIn("Popcorn bag");
        Tap("Start");
        if (isClosed) Restart();
        else LeaveAndComeBack();
        Assert.True(Oven.isOn);

        WaitSeconds(10);

        Assert.True(IsShown("popcorn-puffed"));
        Assert.False(Oven.isOn);
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Microwave));
    }

    [Fact]
    public void A_spoon_only_makes_sparks()
    {
        PutIn("spoon-metal");
        Tap("Start");
        Assert.True(Oven.metalPsEntity!.IsPlaying);
        Assert.False(Oven.smokePsEntity!.IsPlaying);
        Assert.Equal(1, CountPlaying(Sounds.Appliance.Sparks));

        Tap("Start");
        Assert.False(Oven.metalPsEntity!.IsEmitting);
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Sparks));
    }

    [Fact]
    public void Popcorn_is_eaten_and_grows_back_as_corn()
    {
        PutIn("Popcorn bag");
        Tap("Start");
        WaitSeconds(3);
        Tap("microwave-door-1");
        Socket mouth = Person("Ollie").GetComponentsBelow<Socket>().Find(part => part.HasTag(SocketTagValues.CHARACTER_MOUTH))!;
        Hold(Toy("Popcorn bag"), mouth.Transform.PositionXY).Rest(frames: 90).Up();
        Assert.False(Part<Draggable>("Popcorn bag").GameObject.IsActiveInHierarchy);

        WaitSeconds(Toy("Popcorn bag").respawnInterval + 2);

        Assert.True(IsShown("popcorn-flat"));
        Assert.False(IsShown("popcorn-puffed"));
    }

    private void PutIn(string thing)
    {
        Tap("microwave-door-1");
        Carry(Toy(thing), Oven.socket);
        Assert.Equal(1, Oven.socket.Count);
        Tap("microwave-door-3");
    }
}
