using static Content.Pictures.Garden;
using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>Pots and beds in which one sows. What grows there bears fruit again and again; a tap on the earth clears it.</summary>
public static class Soils
{
    /// <summary>The lure of anything that can be watered.</summary>
    public const string SOIL = "Soil";

    /// <summary>The lure of soil in which nothing grows.</summary>
    public const string FREE_SOIL = "FreeSoil";

    // Flower pots to carry about, with whatever grows in them.
    public static readonly ToyKind Pot = NewPot(PotClayBack, PotClayFront);
    public static readonly ToyKind BluePot = NewPot(PotBlueBack, PotBlueFront);
    public static readonly ToyKind PotOfLollipops = NewPot(PotClayBack, PotClayFront, Crop.Lollipops);
    public static readonly ToyKind PotOfTomatoes = NewPot(PotBlueBack, PotBlueFront, Crop.Tomatoes);

    private const float SECONDS_A_STATE = 2;
    private const float FREE_FOR = 8;
    private const int FRUITS_ORDER = 10; // in front of their plant

    private static readonly Puff _uprooted = new("Uprooted", new(LeafBit1, LeafBit2, SoilBit)
    {
        Count = 12,
        Size = 0.3f,
        Speed = 3.4f,
        Gravity = 0.9f,
        Seconds = 0.9f,
        Fan = 60,
    });

    /// <summary>A bed with room for a plant of each of these; none for free soil.</summary>
    public static void AddVegetableBed(this Stage room, float x, float y, params Crop?[] grown)
    {
        const float APART = 86;
        Piece bed = room.Stand("Vegetable bed", x, y, shadow: 150).Layers(FlowerBedWet);
        foreach ((int place, Crop? crop) in grown.Index())
        {
            Piece soil = bed.Thing("Earth", (place - (grown.Length - 1) / 2f) * APART, -50);
            soil.TouchArea(0, 0, APART, 60).Pressed().Sounds(Sounds.Playground.Dig);
            soil.Sown(crop);
        }
        bed.Put(FlowerBedFront);
    }

    /// <summary>
    /// A large pot that stays where it is. Its button shakes a fruit out and clears it. If nothing else is sown, the plant grows again.
    /// </summary>
    public static void AddPlanter(this Stage room, float x, float y, Crop grown)
    {
        Piece planter = room.Stand("Planter", x, y, shadow: 60).Layers(PotBlueBack);
        Piece soil = planter.Thing("Earth", 0, -74);
        SeedPlant plant = soil.Sown(grown);
        plant.destroyOnTap = false;
        planter.Put(PotBlueFront);
        planter.Button(Pictures.Cafe.ButtonRed, Pictures.Cafe.ButtonRedPressed, 0, -30).Sounds(Sounds.Switch.Button)
            .Does(soil.Add<PlantReset>().TotalPlnatReset, planter.Outlet(90, -130, grown.Fruit).SpawnItem)
            .After(FREE_FOR, unless: soil.When(plant.StartGrowing)).Does(plant.StartGrowth);
    }

    private static ToyKind NewPot(Picture back, Picture front, Crop? grown = null) => new(back, Stuff.China)
    {
        Name = "Flower pot",
        Powers = pot =>
        {
            Piece soil = pot.Look.Thing("Earth", 0, -74);
            pot.Look.Put(front);
            pot.Refit().Untagged(SocketTagValues.CONTAINER_BAG);
            soil.Sown(grown).draggable = pot.Draggable;
        },
    };

    /// <summary>Makes this a spot of soil, with the earth at its pivot.</summary>
    private static SeedPlant Sown(this Piece soil, Crop? grown)
    {
        Piece fruits = soil.Thing("Fruits"); // first, for they grow below the first part
        fruits.GetOrAdd<SortingGroup>().SortingOrder = FRUITS_ORDER;
        Piece picture = soil.Put((grown ?? Crop.Tomatoes).States[^1]);
        Switch watered = soil.Lure(SOIL, 0, -70, 90, 170).Watered(SECONDS_A_STATE / 2);

        Zone reach = Holder.AddZone<Zone>(soil.Thing("Reach"), Board.Box(0, -20, 90, 130));
        var hole = new Holder(soil, reach, SocketTagValues.MISC_SEED);
        hole.Sounding(Sounds.Playground.Dig).WithoutPreview().Socket.zone = reach;

        ActionSpriteAnimator states = picture.FlipBook(grown?.States ?? []);
        SeedPlant plant = soil.Add<SeedPlant>();
        plant.plantSpriteRenderer = picture.Renderer;
        plant.animator = states;
        plant.stateChangeInterval = SECONDS_A_STATE;
        plant.growSound = Sounds.Farm.Growing;
        plant.destroyParticleEntity = _uprooted.AddTo(soil.Thing("Burst", 0, -40));

        ActionConditions thirst = soil.Add<ActionConditions>(); // water lets it grow faster
        thirst.AddCase(When.PlantGrowing.OfSource.Yes).executeEvents!.Wire(plant.ChangeState);
        watered.TurnedOn.Does(thirst.Execute);

        Piece free = soil.Lure(FREE_SOIL, 0, -70, 50, 170);
        soil.When(plant.StartGrowing).Hides(free).Sounds(Sounds.Farm.Sprout);
        soil.When(plant.StateChange).Sounds(Sounds.Farm.Sprout).Wobbles(picture);
        soil.When(plant.StopGrowing).Sounds(Sounds.Farm.Ripe).Puffs(Puff.Sparkles, 0, -90);
        soil.When(plant.FruitCreated).Wobbles(picture);
        soil.When(plant.FruitRemoved).Sounds(Sounds.Tap.Pop).Wobbles(picture);
        soil.When(plant.Destroyed).Shows(free).Sounds(Sounds.Farm.Uproot);
        picture.TouchArea(0, -70, 84, 120).Pressed().Swings(degrees: 8).Sounds(Sounds.Tap.Rustle);

        (grown is null ? picture : free).Hidden();
        if (grown is not null) plant.Bears(grown, states);
        return plant;
    }

    // As it would be after a load: whatever was picked grows again at once.
    private static void Bears(this SeedPlant plant, Crop crop, ActionSpriteAnimator states)
    {
        states.currentIndex = crop.States.Length - 1;
        plant.plantSpriteStates = crop.Sprites;
        plant.fruit = crop.Fruit;
        plant.fruitPositions = crop.FruitPlaces;
        plant.queuedPositions = [.. crop.FruitPlaces];
        plant.hasBeenSetup = true;
        plant.hasStartedGrowing = true;
        plant.grown = true;
    }
}
