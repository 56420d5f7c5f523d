using Content.Cooking;
using static Content.Pictures.Farm;

namespace Content.Animals;

/// <summary>Hens that lay an egg at a tap, their chicks, and the house that they live in.</summary>
public static class Hens
{
    private const float SECONDS_BETWEEN_EGGS = 4; // taps that come sooner only make the hen hop
    private const float AS_DRAWN = 0; // a height that keeps the size of the picture
    private const float ROOF_Y = -280;

    private static readonly Asset<GameObject> _whiteEgg = Eggs.White.Template("White egg");
    private static readonly Asset<GameObject> _brownEgg = Eggs.Brown.Template("Brown egg");

    public static readonly ToyKind White = Hen(HenWhiteBody, HenWhiteWing, HenWhiteHead, _whiteEgg);
    public static readonly ToyKind Brown = Hen(HenBrownBody, HenBrownWing, HenBrownHead, _brownEgg);

    public static readonly ToyKind Chick = new(Pictures.Farm.Chick, Stuff.Plush, AS_DRAWN, Sounds.Animal.Chick)
    {
        SetUp = toy => toy.BehavesLikeAnimal().PerchesOnHeads(toy.Outline.Min.Y).Tapped.Hops(),
    };
    public static readonly ToyKind PeepingChick = Chick with { Look = ChickPeeping };

    /// <summary>Adds a hen house on stilts.</summary>
    /// <returns>The floor behind the two openings, and the roof.</returns>
    public static (Surface Inside, Surface Roof) AddHenHouse(this Stage room, float x, float y)
    {
        Piece house = room.AddFurniture("Hen house", x, y, shadowRadius: 150).Layers(HenHouseBack);
        Surface inside = house.AddShelf(left: -112, right: 112, y: -86);
        house.Put(HenHouseFront).TouchArea(0, -236, width: 300, height: 90).WobblesWhenPressed(Sounds.Tap.Wood);
        house.Put(HenLadder, 124, 6).Pressed().Wobbles().Sounds(Sounds.Tap.Wood);
        Surface roof = house.AddSnowOnEdge(left: -100, right: 100, y: ROOF_Y - 2).AddShelf(left: -96, right: 96, ROOF_Y);
        return (inside, roof);
    }

    /// <param name="egg">The template of the eggs that the hen lays.</param>
    private static ToyKind Hen(Picture body, Picture wing, Picture head, Asset<GameObject> egg) =>
        new(HenLegs, Stuff.Plush, AS_DRAWN, Sounds.Animal.Hen)
        {
            Name = "Hen",
            SetUp = hen =>
            {
                hen.Look.Put(body, 0, -4);
                Piece flappingWing = hen.Look.Put(wing, 2, -26);
                Piece noddingHead = hen.Look.AddGroup("Head", 22, -46).Layers(head);
                hen.Refit(); // to all of these pictures
                hen.BehavesLikeAnimal().PerchesOnHeads(hen.Outline.Min.Y).LikesBrushing();

                SimpleSpawner eggs = hen.Root.AddOutlet(-46, -14, egg);
                eggs.spawnTimeLimit = SECONDS_BETWEEN_EGGS;
                eggs.spawnAudio = Sounds.Farm.EggLaid;
                hen.Tapped.Does(eggs.SpawnItem).Hops().Swings(flappingWing, degrees: 50).Swings(noddingHead, degrees: 24);
            },
        };
}
