using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Beside an oven: dough that bakes in it becomes a pizza in slices, which looks like what was put on it.</summary>
[Saved]
public class PizzaMaker : Prop
{
    /// <summary>The word that raw dough carries.</summary>
    public const string DOUGH = "dough";

    private const float BAKES_FOR = 4; // seconds
    private const float HIDING_SCALE = 0.001f;

    public Oven oven = null!;
    public List<PizzaSets> pizzaSets = []; // by their number

    private AudioClip? finnishedSound;
    private AudioController? finnishedSoundAc;
    private Socket ovenSocket = null!;
    private DataHolderString? doughDataHolderString;

    protected override void Start()
    {
        ovenSocket = oven.ovenSocket;
        finnishedSound = oven.finnishedSound;
        finnishedSoundAc = this.AllocateHere(finnishedSound);
        oven.OnBeginCook += Oven_OnBeginCook;
        WhenGone(() => oven.OnBeginCook -= Oven_OnBeginCook);
        WhenRemoved(ovenSocket, _ => Forget());
    }

    /// <summary>The pizza is done.</summary>
    public void PlaySound()
    {
        // On a baking tray it is not itself in the oven, and has company.
        Draggable? pizza = doughDataHolderString.OrNone()?.GetComponentAbove<Draggable>();
        doughDataHolderString = null;
        if (pizza is null || !pizza.IsChildOf(ovenSocket)) return;

        SocketCustomDisplay? slices = pizza.GetComponentBelow<SocketCustomDisplay>(includeInactive: true);
        if (slices is { GameObject.IsActiveInHierarchy: true }) return; // it was baked before
        slices?.Transform.Parent?.GameObject.IsActiveSelf = true;

        Show(pizza, slices, pizzaSets[CalculatePizzaSetInt(pizza)]);
        TakeToppingsOff(pizza.Transform.GetChild(0).GetChild(1));
        pizza.CalculateColliders();
        pizza.destroyForever = true; // or what is left of it would grow back
        finnishedSoundAc?.Play();
    }

    /// <summary>The picture for all that lies on it: salami is seen before all else.</summary>
    private int CalculatePizzaSetInt(Draggable pizza)
    {
        List<int> toppings = [.. pizza.GetComponentsBelow<DataHolderInt>().SelectMany(topping => topping.values)];
        int set = toppings switch
        {
            _ when toppings.Contains(0) => 0,
            _ when toppings.Contains(2) => 1,
            _ when toppings.Contains(5) => 2,
            _ when toppings.Exists(topping => topping is 1 or 3 or 4 or 7) => 3,
            _ when toppings.Contains(6) => 4,
            _ => 5,
        };
        Debug.Log($"{Name} bakes pizza {set}.");
        return set;
    }

    private void Oven_OnBeginCook()
    {
        Forget();
        if (ovenSocket.GetComponentBelow<DataHolderString>() is not { } dough) return;
        if (dough.GetValue(0) != DOUGH || dough.GetComponentBelow<Socket>() is null) return;
        doughDataHolderString = dough;
        StartRoutine(StopCookingAfterAFrame(ovenSocket.GetComponentBelow<FoodItem>(includeInactive: true)));
        CallLater(nameof(PlaySound), BAKES_FOR);
    }

    private void Forget()
    {
        CancelCalls(nameof(PlaySound));
        doughDataHolderString = null;
    }

    // By itself it would brown and burn.
    private static IEnumerator StopCookingAfterAFrame(FoodItem? dough)
    {
        yield return Wait.EndOfFrame;
        dough.OrNone()?.StopCooking();
    }

    private void Show(Draggable pizza, SocketCustomDisplay? tray, PizzaSets set)
    {
        foreach (ActionSpriteAnimator slice in pizza.GetComponentsBelow<ActionSpriteAnimator>(includeInactive: true))
        {
            if (slice.GetComponent<DataHolderInt>() is null)
                slice.sprites = [.. set.sliceSprites.Take(slice.sprites.Length), .. slice.sprites.Skip(set.sliceSprites.Length)];
        }

        GameObject[] left = tray?.GetComponent<ActionGameObjectAnimator>()?.gameObjects ?? [];
        foreach ((GameObject shown, Sprite picture) in left.Zip(set.traySprites).Take(pizzaSets.Count))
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
        toppings.GetComponent<Socket>()?.IsEnabled = false; // a topping put on it now would shrink to nothing
        toppings.LocalScale = new Vector3(HIDING_SCALE);
    }

    /// <summary>How one kind of pizza looks.</summary>
    [Saved]
    public class PizzaSets
    {
        public Sprite[] traySprites = []; // by how many slices were taken
        public Sprite[] sliceSprites = []; // by how many bites
    }
}
