using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Makes pizzas in an oven: dough that bakes there becomes a pizza in slices, which shows what was put on the dough.</summary>
/// <remarks>
/// The pizza is hidden in the dough from the start: a tray that shows how many slices are left, and the slices themselves.
/// </remarks>
[Saved]
public class PizzaMaker : Prop
{
    /// <summary>The word that raw dough carries.</summary>
    public const string DOUGH = "dough";

    /// <summary>How many seconds a pizza bakes.</summary>
    public const float BAKING_SECONDS = 4;

    private const float HIDING_SCALE = 0.001f; // a thing of this size cannot be seen

    public Oven oven = null!;
    public List<PizzaSets> pizzaSets = []; // in the order of PizzaKind

    private AudioController? _bell;
    private DataHolderString? _dough; // the word of the dough that is baking

    /// <summary>The number that each topping carries in its <see cref="DataHolderInt"/>.</summary>
    private enum Topping { Salami = 0, Tomato = 1, Mushroom = 2, Olive = 3, Pepper = 4, Pineapple = 5, Cheese = 6, Basil = 7 }

    private enum PizzaKind { Salami = 0, Mushroom = 1, Pineapple = 2, Vegetables = 3, Cheese = 4, Plain = 5 }

    protected override void Start()
    {
        _bell = this.AllocateHere(oven.finnishedSound);
        oven.OnBeginCook += Oven_OnBeginCook;
        WhenGone(() => oven.OnBeginCook -= Oven_OnBeginCook);
        WhenRemoved(oven.ovenSocket, _ => ForgetDough());
    }

    /// <summary>
    /// Makes a pizza of the dough in the oven, and rings. This is called by its name when the pizza has baked long enough.
    /// </summary>
    public void PlaySound()
    {
        // The dough may lie on a baking tray with other things. So what is in the oven's socket is not always the pizza.
        Draggable? pizza = _dough.OrNone()?.GetComponentAbove<Draggable>();
        _dough = null;
        if (pizza is null || !pizza.IsChildOf(oven.ovenSocket)) return;

        SocketCustomDisplay? tray = pizza.GetComponentBelow<SocketCustomDisplay>(includeInactive: true);
        bool wasBakedBefore = tray is { GameObject.IsActiveInHierarchy: true };
        if (wasBakedBefore) return;
        tray?.Transform.Parent?.GameObject.IsActiveSelf = true; // shows the tray and the slices

        PizzaSets pictures = pizzaSets[(int)FindKind(pizza)];
        ShowOnSlices(pizza, pictures);
        ShowOnTray(tray, pictures);
        TakeToppingsOff(FindToppings(pizza)); // only now, since FindKind needs them
        pizza.CalculateColliders();
        pizza.destroyForever = true; // otherwise a pizza that was eaten would come back baked
        _bell?.Play();
    }

    /// <summary>Returns the part of the dough that holds the toppings.</summary>
    private static Transform FindToppings(Draggable dough)
    {
        Transform picture = dough.Transform.GetChild(0);
        return picture.GetChild(1);
    }

    /// <summary>Finds out which pizza the toppings on the dough make.</summary>
    private PizzaKind FindKind(Draggable pizza)
    {
        IEnumerable<int> numbers = pizza.GetComponentsBelow<DataHolderInt>().SelectMany(topping => topping.values);
        PizzaKind kind = KindOf([.. numbers.Select(number => (Topping)number)]);
        Debug.Log($"{Name} bakes pizza {(int)kind}.");
        return kind;
    }

    private static PizzaKind KindOf(List<Topping> toppings)
    {
        if (toppings.Contains(Topping.Salami)) return PizzaKind.Salami;
        if (toppings.Contains(Topping.Mushroom)) return PizzaKind.Mushroom;
        if (toppings.Contains(Topping.Pineapple)) return PizzaKind.Pineapple;
        if (toppings.Exists(topping => topping is Topping.Tomato or Topping.Olive or Topping.Pepper or Topping.Basil))
            return PizzaKind.Vegetables;
        return toppings.Contains(Topping.Cheese) ? PizzaKind.Cheese : PizzaKind.Plain;
    }

    private void Oven_OnBeginCook()
    {
        ForgetDough();
        if (oven.ovenSocket.GetComponentBelow<DataHolderString>() is not { } word) return;
        bool isDough = word.GetValue(0) == DOUGH && word.GetComponentBelow<Socket>() is not null; // the socket takes the toppings
        if (!isDough) return;
        _dough = word;
        StartRoutine(IE_KeepFromBurning(oven.ovenSocket.GetComponentBelow<FoodItem>(includeInactive: true)));
        CallLater(nameof(PlaySound), BAKING_SECONDS);
    }

    private void ForgetDough()
    {
        CancelCalls(nameof(PlaySound));
        _dough = null;
    }

    /// <summary>
    /// Keeps the oven from cooking the dough as it does other food, which would brown and then burn. The oven begins that only after it has
    /// raised the event at which this starts.
    /// </summary>
    private static IEnumerator IE_KeepFromBurning(FoodItem? dough)
    {
        yield return Wait.EndOfFrame;
        dough.OrNone()?.StopCooking();
    }

    private static void ShowOnSlices(Draggable pizza, PizzaSets pictures)
    {
        foreach (ActionSpriteAnimator slice in pizza.GetComponentsBelow<ActionSpriteAnimator>(includeInactive: true))
        {
            bool isTopping = slice.GetComponent<DataHolderInt>() is not null;
            if (isTopping) continue;
            Sprite[] bites = [.. slice.sprites];
            int count = Math.Min(bites.Length, pictures.sliceSprites.Length);
            Array.Copy(pictures.sliceSprites, bites, count);
            slice.sprites = bites;
        }
    }

    private static void ShowOnTray(SocketCustomDisplay? tray, PizzaSets pictures)
    {
        // The last state, without slices, has no picture.
        GameObject[] states = tray?.GetComponent<ActionGameObjectAnimator>()?.gameObjects ?? [];
        foreach ((GameObject state, Sprite picture) in states.Zip(pictures.traySprites))
            state.GetComponent<SpriteRenderer>()?.Sprite = picture;
    }

    private static void TakeToppingsOff(Transform toppings)
    {
        foreach (Draggable topping in toppings.GetComponentsBelow<Draggable>())
        {
            topping.GetComponent<FoodItem>()?.StopCooking();
            topping.draggableCollider.IsEnabled = true;
            topping.UseUp();
        }
        toppings.GetComponent<Socket>()?.IsEnabled = false; // a topping that is put on the pizza now would be too small to be seen
        toppings.LocalScale = new Vector3(HIDING_SCALE);
    }

    /// <summary>The pictures of one kind of pizza.</summary>
    [Saved]
    public class PizzaSets
    {
        public Sprite[] traySprites = []; // the whole pizza first, then what is left after each slice
        public Sprite[] sliceSprites = []; // a whole slice first, then what is left after each bite
    }
}
