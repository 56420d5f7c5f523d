using Content.Animals;
using Content.Cooking;
using Content.Music;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>Life on the kitchen floor: the dog with its bowl, and the baby's drum.</summary>
internal static class KitchenFloor
{
    public static void AddDogsCorner(this Stage room, float x, float y)
    {
        room.Pet(Species.Dog, x - 140, y, Pictures.Farm.Neckerchief);
        room.Toy(PetBowls.Bone, x + 92, y + 14);
        room.AddPetBowl(x, y);
    }

    public static void AddWhatTheBabyFound(this Stage room, float x, float y)
    {
        room.Person(Cast.Bo, x, y).Holds(Toy.Loose(Spoon, Stuff.Wood, high: 84).Turned(180).Hangs().Says(Sounds.Play.Drum).Drums());
        room.Toy(Cookware.Pot, x + 122, y - 4).Named("Drum pot");
        room.Toy(PotLid, Stuff.LightMetal, x + 216, y + 12).ShadowMoved(0, -4).Hangs().Says(Sounds.Play.Cymbal)
            .Tapped.Swings(degrees: 12);
    }

    /// <summary>Low enough for the smallest cooks.</summary>
    public static void AddPlayTable(this Stage room, float x, float y)
    {
        Surface top = room.Stand("Play table", x, y, shadow: 112).Layers(Pictures.LivingRoom.Table).Answers(Sounds.Tap.Wood)
            .Shelf(-112, 112, -72);
        top.Toy(Crockery.MixingBowl, -74);
        top.AddSingingPie(4);
        top.Toy(Foods.Custard, 76);
    }
}
