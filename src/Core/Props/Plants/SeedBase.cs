namespace Framework.Extensions;

/// <summary>What knows how a plant looks, and what grows on it.</summary>
public abstract class SeedBase : Prop
{
    public Sprite[] plantStates = [];
    public FruitSetup[] fruitPositions = [];
    public bool startPlantGrowth = true;
    public GameObject? fruit; // the template
    public SeedPlant? seedPlant; // where it was sown

    protected Draggable? draggable;

    protected override void Start() => draggable = GetComponent<Draggable>();

    /// <summary>Lets its plant grow there.</summary>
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
        public Vector2 fruitPosition;
        public Vector2 fruitMaxScale = Vector2.One;
        public float fruitRotation; // degrees

        internal static FruitSetup Of(Transform fruit) => new()
        {
            fruitPosition = fruit.LocalPosition.XY(),
            fruitMaxScale = fruit.LocalScale.XY(),
            fruitRotation = fruit.LocalAngle,
        };
    }
}
