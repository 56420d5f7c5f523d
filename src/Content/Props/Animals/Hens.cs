using Content.Cooking;
using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Hens that lay an egg when they are tapped, and the house that they live in.</summary>
public static class Hens
{
    private const float AN_EGG_EVERY = 4; // seconds, at most

    private static readonly Asset<GameObject>
        _white = Toy.Template("White egg", () => Eggs.NewEgg(EggWhite)), _brown = Toy.Template("Brown egg", () => Eggs.NewEgg(EggBrown));

    public static Toy NewHen(bool isBrown = false)
    {
        Piece wing = null!, head = null!;
        var hen = new Toy("Hen", Stuff.Plush, look =>
        {
            look.Put(HenLegs);
            look.Put(isBrown ? HenBrownBody : HenWhiteBody, 0, -4);
            wing = look.Put(isBrown ? HenBrownWing : HenWhiteWing, 2, -26);
            head = look.Thing("Head", 22, -46).Layers(isBrown ? HenBrownHead : HenWhiteHead);
        });
        SimpleSpawner nest = hen.Root.Outlet(-46, -14, isBrown ? _brown : _white);
        (nest.spawnTimeLimit, nest.spawnAudio) = (AN_EGG_EVERY, Sounds.Farm.Laid);
        hen.Says(Sounds.Animal.Hen).Tapped.Does(nest.SpawnItem).Hops().Swings(wing, degrees: 50).Swings(head, degrees: 24);
        return hen;
    }

    public static Toy NewChick(bool isPeeping = false)
    {
        Toy chick = Toy.Loose(isPeeping ? ChickPeeping : Chick, Stuff.Plush).Says(Sounds.Animal.Chick);
        chick.Tapped.Hops();
        return chick;
    }

    /// <summary>A house on stilts.</summary>
    /// <returns>Its floor, behind the two openings, and its roof.</returns>
    public static (Surface Inside, Surface Roof) AddHenHouse(this Stage room, float x, float y)
    {
        Piece house = room.Stand("Hen house", x, y, shadow: 150).Layers(HenHouseBack);
        Surface inside = house.Shelf(-112, 112, -86);
        house.Put(HenHouseFront).TouchArea(0, -236, 300, 90).Answers(Sounds.Tap.Wood);
        house.Put(HenLadder, 124, 6).Pressed().Wobbles().Sounds(Sounds.Tap.Wood);
        return (inside, house.SnowCap(-100, 100, -282).Shelf(-96, 96, -280));
    }
}
