using Content.Cooking;
using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Hens that lay an egg when they are tapped, and the house that they live in.</summary>
public static class Hens
{
    private const float AN_EGG_EVERY = 4; // seconds, at most

    private static readonly Asset<GameObject> _whiteEgg = Eggs.White.Template("White egg");
    private static readonly Asset<GameObject> _brownEgg = Eggs.Brown.Template("Brown egg");

    public static readonly ToyKind White = Hen(HenWhiteBody, HenWhiteWing, HenWhiteHead, _whiteEgg);
    public static readonly ToyKind Brown = Hen(HenBrownBody, HenBrownWing, HenBrownHead, _brownEgg);

    public static readonly ToyKind Chick = new(Pictures.Farm.Chick, Stuff.Plush, 0, Sounds.Animal.Chick)
    {
        Powers = toy => toy.Alive().PerchesOnHeads(toy.Outline.Min.Y).Tapped.Hops(),
    };
    public static readonly ToyKind PeepingChick = Chick with { Look = ChickPeeping };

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

    private static ToyKind Hen(Picture body, Picture wing, Picture head, Asset<GameObject> egg) =>
        new(HenLegs, Stuff.Plush, 0, Sounds.Animal.Hen)
        {
            Name = "Hen",
            Powers = hen =>
            {
                hen.Look.Put(body, 0, -4);
                Piece flapping = hen.Look.Put(wing, 2, -26);
                Piece nodding = hen.Look.Thing("Head", 22, -46).Layers(head);
                SimpleSpawner nest = hen.Refit().Alive().PerchesOnHeads(hen.Outline.Min.Y).LikesBrushing().Root.Outlet(-46, -14, egg);
                nest.spawnTimeLimit = AN_EGG_EVERY;
                nest.spawnAudio = Sounds.Farm.Laid;
                hen.Tapped.Does(nest.SpawnItem).Hops().Swings(flapping, degrees: 50).Swings(nodding, degrees: 24);
            },
        };
}
