namespace Framework.Extensions;

/// <summary>Something to sow: a single seed, or a bag of them. It knows how its plant looks while it grows, and what hangs on it.</summary>
public abstract class SeedBase : Prop
{
    public Sprite[] plantStates = []; // pictures of the plant, from the sprout to the grown plant
    public FruitSetup[] fruitPositions = [];
    public bool startPlantGrowth = true; // the plant grows at once, and doesn't wait for somebody to start it
    public GameObject? fruit; // the template of the fruits
    public SeedPlant? seedPlant; // the soil in which this seed was sown

    protected Draggable? draggable;

    protected override void Start() => draggable = GetComponent<Draggable>();

    /// <summary>Sows the plant in <see cref="seedPlant"/>.</summary>
    protected void SetupPlant()
    {
        if (seedPlant == null) return;
        seedPlant.SetupPlant(plantStates, fruit, fruitPositions);
        if (startPlantGrowth) seedPlant.StartGrowth();
    }

    /// <summary>How a fruit hangs on its plant.</summary>
    [Saved]
    public class FruitSetup
    {
        public Vector2 fruitPosition; // units from the foot of the plant
        public Vector2 fruitMaxScale = Vector2.One; // the size of the ripe fruit
        public float fruitRotation; // degrees

        /// <summary>Notes how a fruit hangs now.</summary>
        internal static FruitSetup Of(Transform fruit) => new()
        {
            fruitPosition = fruit.LocalPosition.XY(),
            fruitMaxScale = fruit.LocalScale.XY(),
            fruitRotation = fruit.LocalAngle,
        };
    }
}
