using Content;

namespace Play;

public class FarmTests() : PlaceTest(Farm.Definition)
{
    [Fact]
    public void A_pig_is_clean_after_its_bath_and_muddy_after_the_puddle()
    {
        Carry(Toy("Pig"), Part<Socket>("Pet tub/Pet place"));
        Assert.False(IsShown("pig-mud"));

        Carry(Toy("Pig"), Part<Socket>("Mud puddle/Pet place"));
        Assert.True(IsShown("pig-mud"));
    }

    [Fact]
    public void The_cat_on_the_fence_meows_from_there()
    {
        Clickable cat = Part<Clickable>("Fence cat/Body/Asleep");
        Press(cat).Up();
        AudioSource meow = Scenes.FindComponents<AudioSource>()
            .Single(source => source.IsPlaying && source.Clip == Sounds.Animal.Cat.Value);
        Assert.Equal(cat.Transform.X, meow.Transform.X, tolerance: 1);
    }
}
