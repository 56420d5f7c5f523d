using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mixer that makes cakes. It needs all the common ingredients and one special ingredient, which decides what cake its button makes.
/// </summary>
public sealed class CorvelleThreeCakeMixer : Prop
{
    public BlendingIngredients BlendIngredients = new();
    public GameObject? IngredientSocketHolder; // the parent of the sockets, which may be hidden until the first tap
    public DynamicGetReference? ButtonRef; // names a button in the room's other scene, which replaces Button
    public DynamicGetReference? AnimationSceneRef; // names an action there, which replaces BlenderAnimation
    public Clickable Button = null!;
    public ActionBase BlenderAnimation = null!; // reverted when the mixing begins, and executed if an ingredient is missing
    public SimpleSpawner? simpleSpawner; // gets the cake as its item; content lets it spawn that
    public Socket CommonIngredientsSocket = null!;
    public Socket UnicIngredientsSocket = null!;
    public FrameworkEvent OnBlendStart = new();
    public FrameworkEvent OnBlendEnd = new();
    public FrameworkEvent OnAllIngredientsIn = new();
    public FrameworkEvent OnBeforeRoomSave = new();

    private string? UnicIngredientTypeHolder; // the special ingredient that was last held over its socket
    private int MaxCommonIngredientsCount; // how many common ingredients every cake needs
    private int commonIngredientsCounter; // how many of them are in the mixer
    private bool canSpawn; // a cake is being mixed
    private bool ingredientOneTimeUse; // the button was not tapped since the last cake

    /// <summary>The mixer has noticed an ingredient, or has forgotten them all.</summary>
    public event Action? OnIngredientsChanged;

    /// <summary>
    /// The special ingredient. One that lies in its socket comes before one that was only held over the socket.
    /// </summary>
    private string? Special => UnicIngredientsSocket.Elements.Select(ValueOf).LastOrDefault(IsSpecial) ?? UnicIngredientTypeHolder;

    protected override void Start()
    {
        ingredientOneTimeUse = true;
        BlenderAnimation = Named<ActionBase>(AnimationSceneRef) ?? BlenderAnimation;
        Button = Named<Clickable>(ButtonRef) ?? Button;
        MaxCommonIngredientsCount = BlendIngredients.CommonIngredients.Length;

        WhenTapped(Button, Button_onPointerTap);
        foreach (Socket? place in new Socket?[] { CommonIngredientsSocket, UnicIngredientsSocket, GetComponent<Socket>() })
            TakesOnlyWhile(place, IsFree);
        WhenOffered(CommonIngredientsSocket, CommonIngredientsSocket_onEntering);
        WhenOffered(UnicIngredientsSocket, UnicIngredientsSocket_onEntering);
        WhenReceived(UnicIngredientsSocket, _ => OnIngredientsChanged?.Invoke()); // an ingredient may also come back there by itself
        BeforeSave(RoomManager_OnRoomBeforeSave);
        OnIngredientsChanged?.Invoke(); // the lamps still show the ingredients from before the save
    }

    public bool CheckIfAllIngredientsAreReady() =>
        commonIngredientsCounter == MaxCommonIngredientsCount && Special is not null;

    /// <summary>Ends the mixing: the cake can come, and the next one can be begun. Content calls this when the mixer has run.</summary>
    public void SpawnItem()
    {
        if (!canSpawn) return;
        canSpawn = false;
        Empty(UnicIngredientsSocket);
        ResetMixer();
        OnBlendEnd.Invoke();
    }

    /// <summary>Finds a component on the object that a reference names.</summary>
    private static T? Named<T>(DynamicGetReference? reference) where T : Component =>
        (reference.OrNone()?.GetObject() as Component)?.GetComponent<T>();

    private static string? ValueOf(SocketHandlerBase? item) => item.OrNone()?.GetComponent<DataHolderString>()?.GetValue();

    private void Button_onPointerTap()
    {
        if (ingredientOneTimeUse) IngredientSocketHolder.OrNone()?.IsActiveSelf = true;
        ingredientOneTimeUse = false;

        bool isLastCakeGone = Transform.Children.All(SimpleSpawner.IsSound);
        if (CheckIfAllIngredientsAreReady() && isLastCakeGone)
        {
            PrepareCake();
            BlenderAnimation.Revert();
        }
        else
        {
            BlenderAnimation.Execute();
        }
    }

    /// <summary>Whether ingredients may go in. While a cake is mixed, they would be used up with the others.</summary>
    private bool IsFree() => !canSpawn;

    /// <summary>Chooses the cake that the special ingredient makes, and begins to mix it.</summary>
    private void PrepareCake()
    {
        if (simpleSpawner == null) return;
        int cakeIndex = Array.IndexOf(BlendIngredients.UnicIngredientsList, Special);
        GameObject? cake = BlendIngredients.ResultFoods.ElementAtOrDefault(cakeIndex);
        canSpawn = cake != null;
        if (!canSpawn) return;
        simpleSpawner.item = cake;
        OnBlendStart.Invoke();
    }

    private bool IsSpecial(string? value) => Array.IndexOf(BlendIngredients.UnicIngredientsList, value) >= 0;

    private void UnicIngredientsSocket_onEntering(SocketHandlerBase item)
    {
        if (ValueOf(item) is not { } value) return;
        UnicIngredientTypeHolder = IsSpecial(value) ? value : null;
        OnIngredientsChanged?.Invoke();
    }

    private void CommonIngredientsSocket_onEntering(SocketHandlerBase item)
    {
        if (ValueOf(item) is not { } value) return;
        foreach (CommonIngredients ingredient in BlendIngredients.CommonIngredients)
        {
            if (ingredient.isUsed || ingredient.name != value) continue;
            ingredient.isUsed = true;
            commonIngredientsCounter++;
            OnIngredientsChanged?.Invoke();
            if (CheckIfAllIngredientsAreReady()) OnAllIngredientsIn.Invoke();
        }
    }

    private void ResetMixer()
    {
        ingredientOneTimeUse = true;
        UnicIngredientTypeHolder = null;
        commonIngredientsCounter = 0;
        foreach (CommonIngredients ingredient in BlendIngredients.CommonIngredients) ingredient.isUsed = false;
        Empty(CommonIngredientsSocket);
        OnIngredientsChanged?.Invoke();
    }

    private static void Empty(Socket socket)
    {
        foreach (SocketHandlerBase item in socket.Elements.ToList()) item.OrNone()?.GetComponent<Draggable>()?.UseUp(scaleDown: true);
    }

    // The ingredients of a cake that is being mixed vanish now. So what hears OnBeforeRoomSave has to let the cake come at once.
    private void RoomManager_OnRoomBeforeSave()
    {
        ResetMixer();
        OnBeforeRoomSave.Invoke();
    }

    /// <summary>An ingredient that every cake needs.</summary>
    public sealed class CommonIngredients
    {
        public string name = "deff"; // the word that the ingredient carries in its DataHolderString
        public bool isUsed; // the ingredient is in the mixer
    }

    /// <summary>The recipes: one cake for each special ingredient.</summary>
    public sealed class BlendingIngredients
    {
        public string[] UnicIngredientsList = [];
        public CommonIngredients[] CommonIngredients = [];
        public GameObject[] ResultFoods = []; // in the order of the special ingredients
    }
}
