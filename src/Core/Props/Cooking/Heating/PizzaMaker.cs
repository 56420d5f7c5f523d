using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Makes pizzas in an oven: dough that bakes there becomes a pizza in slices, which shows what was put on the dough.</summary>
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

    private AudioClip? finnishedSound;
    private AudioController? finnishedSoundAc;
    private Socket ovenSocket = null!;
    private DataHolderString? doughDataHolderString; // of the dough that is baking

    /// <summary>The number that each topping carries in its <see cref="DataHolderInt"/>.</summary>
    private enum Topping { Salami = 0, Tomato = 1, Mushroom = 2, Olive = 3, Pepper = 4, Pineapple = 5, Cheese = 6, Basil = 7 }

    private enum PizzaKind { Salami = 0, Mushroom = 1, Pineapple = 2, Vegetables = 3, Cheese = 4, Plain = 5 }

    protected override void Start()
    {
        ovenSocket = oven.ovenSocket;
        finnishedSound = oven.finnishedSound;
        finnishedSoundAc = this.AllocateHere(finnishedSound);
        oven.OnBeginCook += Oven_OnBeginCook;
        WhenGone(() => oven.OnBeginCook -= Oven_OnBeginCook);
        WhenRemoved(ovenSocket, _ => Forget());
    }

    /// <summary>Makes a pizza of the baked dough, and rings.</summary>
    public void PlaySound()
    {
        // The dough may lie on a baking tray with other things. So what is in the oven's socket is not always the pizza.
        Draggable? pizza = doughDataHolderString.OrNone()?.GetComponentAbove<Draggable>();
        doughDataHolderString = null;
        if (pizza is null || !pizza.IsChildOf(ovenSocket)) return;

        SocketCustomDisplay? slices = pizza.GetComponentBelow<SocketCustomDisplay>(includeInactive: true);
        if (slices is { GameObject.IsActiveInHierarchy: true }) return; // the pizza was baked before
        slices?.Transform.Parent?.GameObject.IsActiveSelf = true;

        Show(pizza, slices, pizzaSets[CalculatePizzaSetInt(pizza)]);
        Transform picture = pizza.Transform.GetChild(0);
        TakeToppingsOff(picture.GetChild(1)); // the second part of the picture holds the toppings
        pizza.CalculateColliders();
        pizza.destroyForever = true; // otherwise a pizza that was eaten would come back baked
        finnishedSoundAc?.Play();
    }

    /// <summary>Returns the index of the pizza's look in <see cref="pizzaSets"/>.</summary>
    private int CalculatePizzaSetInt(Draggable pizza)
    {
        IEnumerable<int> numbers = pizza.GetComponentsBelow<DataHolderInt>().SelectMany(topping => topping.values);
        var set = (int)KindOf([.. numbers.Select(number => (Topping)number)]);
        Debug.Log($"{Name} bakes pizza {set}.");
        return set;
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
        Forget();
        if (ovenSocket.GetComponentBelow<DataHolderString>() is not { } dough) return;
        if (dough.GetValue(0) != DOUGH || dough.GetComponentBelow<Socket>() is null) return;
        doughDataHolderString = dough;
        StartRoutine(StopCookingAfterAFrame(ovenSocket.GetComponentBelow<FoodItem>(includeInactive: true)));
        CallLater(nameof(PlaySound), BAKING_SECONDS);
    }

    private void Forget()
    {
        CancelCalls(nameof(PlaySound));
        doughDataHolderString = null;
    }

    // The oven also cooks the dough as it does all food, which would brown and then burn it.
    private static IEnumerator StopCookingAfterAFrame(FoodItem? dough)
    {
        yield return Wait.EndOfFrame;
        dough.OrNone()?.StopCooking();
    }

    /// <summary>Gives the slices and the tray of a pizza the pictures of its kind.</summary>
    private void Show(Draggable pizza, SocketCustomDisplay? tray, PizzaSets set)
    {
        foreach (ActionSpriteAnimator slice in pizza.GetComponentsBelow<ActionSpriteAnimator>(includeInactive: true))
        {
            bool isTopping = slice.GetComponent<DataHolderInt>() is not null;
            if (isTopping) continue;
            slice.sprites = [.. set.sliceSprites.Take(slice.sprites.Length), .. slice.sprites.Skip(set.sliceSprites.Length)];
        }

        GameObject[] trayStates = tray?.GetComponent<ActionGameObjectAnimator>()?.gameObjects ?? [];
        foreach ((GameObject shown, Sprite picture) in trayStates.Zip(set.traySprites).Take(pizzaSets.Count))
            shown.GetComponent<SpriteRenderer>()?.Sprite = picture;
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
