using Content.Animals;
using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>Life on the kitchen floor: the dog with its bowl, and the baby's drum.</summary>
internal static class KitchenFloor
{
    public static void AddDogsCorner(this Stage room, float x, float y)
    {
        room.Pet(Species.Dog, x - 140, y, Pictures.Farm.Neckerchief);
        room.AddBone(x + 120, y + 8);
        room.AddPetBowl(x, y);
    }

    public static void AddWhatTheBabyFound(this Stage room, float x, float y)
    {
        room.Person(Cast.Bo, x, y).Holds(Toy.Loose(Spoon, Stuff.Wood, high: 84).Turned(180).Hangs().Says(Sounds.Play.Drum));
        Cookware.NewPot("Drum pot").On(room, x + 150, y + 6);
        room.Toy(PotLid, Stuff.LightMetal, x + 300, y + 8).ShadowMoved(0, -4).Hangs().Says(Sounds.Play.Cymbal)
            .Tapped.Swings(degrees: 12);
    }
}
