using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Tells of every bite that anybody in the room takes, whatever food it is.</summary>
public sealed class CorvelleThreeFoodEventDetection : Prop
{
    public FrameworkEvent OnFoodConsuming = new();

    private readonly List<FoodItem> _food = []; // all food that this listens to

    protected override void Start()
    {
        WhenLoaded(ListenToAllFood);
        BeforeSave(StopListening);
        WhenGone(StopListening);
    }

    /// <summary>Also listens to food that was made after the room was loaded.</summary>
    /// <param name="made">The food, or something that holds food.</param>
    public void ListenTo(GameObject made)
    {
        foreach (FoodItem food in made.GetComponentsBelow<FoodItem>(includeInactive: true)) ListenTo(food);
    }

    private void ListenToAllFood()
    {
        foreach (Scene scene in Scenes.Loaded) scene.DoForeachOfType<FoodItem>(ListenTo, includeInactive: true);
    }

    private void StopListening()
    {
        foreach (FoodItem food in _food) food.OrNone()?.OnConsuming -= TellOfBite;
        _food.Clear();
    }

    private void ListenTo(FoodItem food)
    {
        if (_food.Contains(food)) return;
        _food.Add(food);
        food.OnConsuming += TellOfBite;
    }

    private void TellOfBite() => OnFoodConsuming.Invoke();
}
