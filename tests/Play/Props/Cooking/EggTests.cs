using Content;
using Content.Cooking;

namespace Play;

public class EggTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Eggs.Egg, 900, 740);
        room.AddPerson(Cast.Mum, 1200, 740);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_is_eaten_only_until_its_chick_has_hatched(bool isHatched)
    {
        if (isHatched) Tap(Toy("egg"));
        Hold(Toy("egg"), Person("Mum").socketData.mouth!.Transform.PositionXY).Rest(frames: 90);
        Assert.Equal(isHatched, IsShown("egg"));
    }
}
