using Content.Animals;
using Content.Cooking;
using Content.Music;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>What is on the kitchen's floor: the dog with its bowl, a baby who drums on a pot, and a low table.</summary>
internal static class KitchenFloor
{
    public static void AddDogWithBowl(this Stage room, float x, float y)
    {
        room.AddPet(Species.Dog, x - 140, y, Pictures.Farm.Neckerchief);
        room.AddToy(PetBowls.Bone, x + 92, y + 14);
        room.AddPetBowl(x, y);
    }

    public static void AddDrummingBaby(this Stage room, float x, float y)
    {
        Person baby = room.AddPerson(Cast.Bo, x, y);
        Toy spoon = Toy.FromPicture(Spoon, Stuff.Wood, height: 84).Turned(degrees: 180).HangsOnHooks();
        baby.Holds(spoon.SoundsWhenTapped(Sounds.ToyMusic.Drum).BeatsDrums());
        room.AddToy(Cookware.Pot, x + 122, y - 4).Named("Drum pot");
        room.AddToy(PotLid, Stuff.LightMetal, x + 216, y + 12).ShadowMoved(0, -4).HangsOnHooks().SoundsWhenTapped(Sounds.ToyMusic.Cymbal)
            .Tapped.Swings(degrees: 12);
    }

    /// <summary>Adds a table that is low enough for the smallest children.</summary>
    public static void AddPlayTable(this Stage room, float x, float y)
    {
        Surface top = room.AddFurniture("Play table", x, y, shadowRadius: 112).Layers(Pictures.LivingRoom.Table)
            .WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -112, right: 112, y: -72);
        top.AddToy(Crockery.MixingBowl, -74);
        top.AddSingingPie(4);
        top.AddToy(Foods.Custard, 76);
    }
}
