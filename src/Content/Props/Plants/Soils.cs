using static Content.Pictures.Garden;
using static Content.Pictures.Plants;

namespace Content.Plants;

/// <summary>
/// Pots and beds of soil, in which children sow. A plant grows picture by picture, and then bears fruit again and again. Water makes a
/// growing plant show its next picture at once. After that, the soil has to dry for a moment before more water helps. A tap clears the
/// soil.
/// </summary>
public static class Soils
{
    /// <summary>
    /// The name of the lure on anything that can be watered, also on a fire that water puts out. A toy tilts and pours when it is held over
    /// a lure: see <see cref="Lures"/>. The name is saved.
    /// </summary>
    public const string WATERING_LURE = "Soil";

    /// <summary>The name of the lure on soil in which nothing grows, which seed bags look for.</summary>
    public const string FREE_SOIL_LURE = "FreeSoil";

    // Flower pots, which can be carried about with the plant in them.
    public static readonly ToyKind Pot = NewPot(PotClayBack, PotClayFront);
    public static readonly ToyKind BluePot = NewPot(PotBlueBack, PotBlueFront);
    public static readonly ToyKind PotOfLollipops = NewPot(PotClayBack, PotClayFront, Crop.Lollipops);
    public static readonly ToyKind PotOfTomatoes = NewPot(PotBlueBack, PotBlueFront, Crop.Tomatoes);

    private const float SECONDS_PER_STATE = 2; // from one picture of a plant to the next, without water
    private const float SECONDS_TO_DRY = SECONDS_PER_STATE / 2; // after water, until more water helps
    private const float PLANTER_SECONDS = 8; // until a cleared planter grows its old plant again
    private const float POT_SOIL_Y = -74; // pixels from the foot of a pot
    private const int FRUITS_ORDER = 10; // in front of their plant

    private static readonly Puff _uprooted = new("Uprooted", new(LeafBit1, LeafBit2, SoilBit)
    {
        Count = 12,
        Size = 0.3f,
        Speed = 3.4f,
        Gravity = 0.9f,
        Seconds = 0.9f,
        SpreadDegrees = 60,
    });

    /// <summary>Adds a bed with room for several plants.</summary>
    /// <param name="grown">What grows there from the beginning, from left to right. Null leaves the soil free.</param>
    public static void AddVegetableBed(this Stage room, float x, float y, params Crop?[] grown)
    {
        const float PLANT_SPACING = 86; // pixels

        Piece bed = room.AddFurniture("Vegetable bed", x, y, shadowRadius: 150).Layers(FlowerBedWet);
        float middle = (grown.Length - 1) / 2f;
        for (int i = 0; i < grown.Length; i++)
        {
            Piece soil = bed.AddGroup("Earth", (i - middle) * PLANT_SPACING, -50);
            soil.TouchArea(0, 0, PLANT_SPACING, height: 60).Pressed().Sounds(Sounds.Playground.Dig);
            soil.TakesSeeds(grown[i]);
        }
        bed.Put(FlowerBedFront);
    }

    /// <summary>
    /// Adds a large pot that can't be carried. Its button clears the plant, and a fruit falls out. A while later, the same plant grows
    /// again, unless something else was sown meanwhile.
    /// </summary>
    public static void AddPlanter(this Stage room, float x, float y, Crop grown)
    {
        Piece planter = room.AddFurniture("Planter", x, y, shadowRadius: 60).Layers(PotBlueBack);
        Piece soil = planter.AddGroup("Earth", 0, POT_SOIL_Y);
        SeedPlant plant = soil.TakesSeeds(grown);
        plant.destroyOnTap = false; // the button clears the soil instead
        planter.Put(PotBlueFront);

        Moment pressed = planter.AddButton(Pictures.Cafe.ButtonRed, Pictures.Cafe.ButtonRedPressed, 0, -30).Sounds(Sounds.Switch.Button);
        PlantReset clearing = soil.Add<PlantReset>();
        SimpleSpawner fruits = planter.AddOutlet(90, -130, grown.Fruit);
        pressed.Does(clearing.TotalPlnatReset, fruits.SpawnItem); // the misspelt name is saved

        Moment somethingGrows = soil.When(plant.StartGrowing); // an event, which the method StartGrowth raises
        Moment growsAgain = pressed.After(PLANTER_SECONDS, unless: somethingGrows);
        growsAgain.Does(plant.StartGrowth);
    }

    private static ToyKind NewPot(Picture back, Picture front, Crop? grown = null) => new(back, Stuff.China)
    {
        Name = "Flower pot",
        SetUp = pot =>
        {
            Piece soil = pot.Look.AddGroup("Earth", 0, POT_SOIL_Y);
            pot.Look.Put(front);
            pot.Refit().KeptOutOf(SocketTagValues.CONTAINER_BAG);
            SeedPlant plant = soil.TakesSeeds(grown);
            plant.draggable = pot.Draggable;
        },
    };

    /// <summary>Makes this piece a spot of soil for one plant. Its pivot is where the plant leaves the earth.</summary>
    /// <param name="grown">The plant that is there from the beginning; null for free soil.</param>
    private static SeedPlant TakesSeeds(this Piece soil, Crop? grown)
    {
        Piece fruits = soil.AddGroup("Fruits"); // the component looks for the fruits in the first part of the soil
        fruits.GetOrAdd<SortingGroup>().SortingOrder = FRUITS_ORDER;
        Crop drawn = grown ?? Crop.Tomatoes; // free soil hides this picture, and what is sown there brings its own
        Piece picture = soil.Put(drawn.States[^1]);
        Switch watered = soil.AddLure(WATERING_LURE, 0, -70, width: 90, height: 170).Watered(SECONDS_TO_DRY);
        soil.AddHole();

        ActionSpriteAnimator states = picture.AddStepAnimation(grown?.States ?? []);
        SeedPlant plant = soil.AddPlant(picture, states);
        soil.GrowsFasterWhen(watered, plant);
        Piece freeSoil = soil.AddLure(FREE_SOIL_LURE, 0, -70, width: 50, height: 170);
        soil.ShowsGrowth(plant, picture, freeSoil);
        picture.TouchArea(0, -70, width: 84, height: 120).Pressed().Swings(degrees: 8).Sounds(Sounds.Tap.Rustle);

        if (grown is null)
        {
            picture.Hidden();
        }
        else
        {
            freeSoil.Hidden();
            plant.StartsGrown(grown, states);
        }
        return plant;
    }

    /// <summary>Lets the soil take a seed that is dropped there.</summary>
    private static void AddHole(this Piece soil)
    {
        Zone reach = Holder.AddZone<Zone>(soil.AddGroup("Reach"), Board.Box(0, -20, width: 90, height: 130));
        Holder hole = new Holder(soil, reach, SocketTagValues.MISC_SEED).ReceivesWithSound(Sounds.Playground.Dig).WithoutPreview();
        hole.Socket.zone = reach; // by itself, the socket would look for a zone on the soil or above, and not below
    }

    /// <summary>Adds the component that makes seeds grow.</summary>
    /// <param name="states">Shows how far the plant has grown.</param>
    private static SeedPlant AddPlant(this Piece soil, Piece picture, ActionSpriteAnimator states)
    {
        SeedPlant plant = soil.Add<SeedPlant>();
        plant.plantSpriteRenderer = picture.Renderer;
        plant.animator = states;
        plant.stateChangeInterval = SECONDS_PER_STATE;
        plant.growSound = Sounds.Farm.PlantGrows;
        plant.destroyParticleEntity = _uprooted.AddTo(soil.AddGroup("Burst", 0, -40));
        return plant;
    }

    /// <summary>Lets water make a plant that is still growing skip to its next picture.</summary>
    private static void GrowsFasterWhen(this Piece soil, Switch watered, SeedPlant plant)
    {
        ActionConditions growth = soil.Add<ActionConditions>();
        growth.If(When.PlantGrowing.OfSource.Yes, plant.ChangeState);
        watered.TurnedOn.Does(growth.Execute);
    }

    /// <summary>Accompanies all that happens to a plant with sounds and wobbles, and lets seed bags pour only over free soil.</summary>
    private static void ShowsGrowth(this Piece soil, SeedPlant plant, Piece picture, Piece freeSoil)
    {
        soil.When(plant.StartGrowing).Hides(freeSoil).Sounds(Sounds.Farm.Sprout);
        soil.When(plant.StateChange).Sounds(Sounds.Farm.Sprout).Wobbles(picture);
        soil.When(plant.StopGrowing).Sounds(Sounds.Farm.Ripe).Puffs(Puff.Sparkles, 0, -90);
        soil.When(plant.FruitCreated).Wobbles(picture);
        soil.When(plant.FruitRemoved).Sounds(Sounds.Tap.Pop).Wobbles(picture);
        soil.When(plant.Destroyed).Shows(freeSoil).Sounds(Sounds.Farm.Uproot);
    }

    /// <summary>
    /// Lets a place begin with a grown plant. The plant is set up as if it had been saved after all its fruits were picked: when it starts,
    /// <see cref="SeedPlant"/> lets all fruits in <see cref="SeedPlant.queuedPositions"/> grow again.
    /// </summary>
    private static void StartsGrown(this SeedPlant plant, Crop crop, ActionSpriteAnimator states)
    {
        states.currentIndex = crop.States.Length - 1;
        plant.plantSpriteStates = crop.Sprites;
        plant.fruit = crop.Fruit;
        plant.fruitPositions = crop.FruitSetups;
        plant.queuedPositions = [.. crop.FruitSetups];
        plant.hasBeenSetup = true;
        plant.hasStartedGrowing = true;
        plant.grown = true;
    }
}
