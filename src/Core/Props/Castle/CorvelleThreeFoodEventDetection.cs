using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Tells of every bite that anybody in the room takes, whatever the food is.</summary>
public sealed class CorvelleThreeFoodEventDetection : Prop
{
    public FrameworkEvent OnFoodConsuming = new();

    private readonly HashSet<FoodItem> _food = []; // all food that this listens to

    protected override void Start()
    {
        WhenLoaded(ListenToAllFood);
        BeforeSave(StopListening);
        AfterPause(ListenToAllFood);
        WhenGone(StopListening);
    }

    /// <summary>Listens to food that was made after the room was loaded. Whoever makes food has to call this.</summary>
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
        bool isNew = _food.Add(food);
        if (isNew) food.OnConsuming += TellOfBite;
    }

    private void TellOfBite() => OnFoodConsuming.Invoke();
}
