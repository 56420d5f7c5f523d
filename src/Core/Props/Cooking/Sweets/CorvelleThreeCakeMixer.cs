using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mixer that bakes. With all that every cake needs, and one thing that makes it special, its button turns them into the cake
/// of that one.
/// </summary>
public sealed class CorvelleThreeCakeMixer : Prop
{
    public BlendingIngredients BlendIngredients = new();
    public GameObject? IngredientSocketHolder; // has the sockets, and may be hidden until the first tap
    // Name a button and an animation in the other scene.
    public DynamicGetReference? ButtonRef;
    public DynamicGetReference? AnimationSceneRef;
    public Clickable Button = null!;
    public ActionBase BlenderAnimation = null!; // reverted when the mixing begins, executed when something is missing
    public SimpleSpawner? simpleSpawner; // makes the cake, when content tells it to
    public Socket CommonIngredientsSocket = null!;
    public Socket UnicIngredientsSocket = null!;
    public FrameworkEvent OnBlendStart = new();
    public FrameworkEvent OnBlendEnd = new();
    public FrameworkEvent OnAllIngredientsIn = new();
    public FrameworkEvent OnBeforeRoomSave = new();

    private string? UnicIngredientTypeHolder; // what was last carried there, and would make the next cake special
    private int MaxCommonIngredientsCount;
    private int commonIngredientsCounter;
    private bool canSpawn;
    private bool ingredientOneTimeUse;

    /// <summary>It has noticed an ingredient, or forgotten them all.</summary>
    public event Action? OnIngredientsChanged;

    // One thing may lie there while another was only carried past.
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
        WhenReceived(UnicIngredientsSocket, _ => OnIngredientsChanged?.Invoke()); // also what has grown back there
        BeforeSave(RoomManager_OnRoomBeforeSave);
        OnIngredientsChanged?.Invoke(); // its lamps are as they were saved
    }

    public bool CheckIfAllIngredientsAreReady() =>
        commonIngredientsCounter == MaxCommonIngredientsCount && Special is not null;

    /// <summary>The mixing is over: the cake can come, and the next be begun. For what ends the mixing.</summary>
    public void SpawnItem()
    {
        if (!canSpawn) return;
        canSpawn = false;
        Empty(UnicIngredientsSocket);
        ResetMixer();
        OnBlendEnd.Invoke();
    }

    private static T? Named<T>(DynamicGetReference? reference) where T : Component =>
        (reference.OrNone()?.GetObject() as Component)?.GetComponent<T>();

    private static string? ValueOf(SocketHandlerBase? item) => item.OrNone()?.GetComponent<DataHolderString>()?.GetValue();

    private void Button_onPointerTap()
    {
        if (ingredientOneTimeUse) IngredientSocketHolder.OrNone()?.IsActiveSelf = true;
        ingredientOneTimeUse = false;

        if (CheckIfAllIngredientsAreReady() && Transform.Children.All(SimpleSpawner.IsSound))
        {
            PrepareCake();
            BlenderAnimation.Revert();
        }
        else
        {
            BlenderAnimation.Execute();
        }
    }

    // While it mixes, its door is kept for the cake, and what went in with the others would be gone with them.
    private bool IsFree() => !canSpawn;

    private void PrepareCake()
    {
        if (simpleSpawner == null) return;
        GameObject? cake = BlendIngredients.ResultFoods.ElementAtOrDefault(Array.IndexOf(BlendIngredients.UnicIngredientsList, Special));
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

    // The ingredients of a cake that is being mixed are gone: whoever answers this has to let it come at once.
    private void RoomManager_OnRoomBeforeSave()
    {
        ResetMixer();
        OnBeforeRoomSave.Invoke();
    }

    /// <summary>Something that every cake needs.</summary>
    public sealed class CommonIngredients
    {
        public string name = "deff"; // the word that such a thing carries
        public bool isUsed; // it is in
    }

    /// <summary>The recipes: one cake for each special ingredient.</summary>
    public sealed class BlendingIngredients
    {
        public string[] UnicIngredientsList = [];
        public CommonIngredients[] CommonIngredients = [];
        public GameObject[] ResultFoods = []; // in the order of the special ingredients
    }
}
