using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mixer that makes cakes. It needs all the common ingredients and one special ingredient, which decides what cake its button makes.
/// </summary>
/// <remarks>
/// An ingredient counts as soon as a finger holds it over its socket, even if the finger then carries it on. In names, "unic" stands for
/// what is special here. A cake is made in these steps:
/// <list type="number">
/// <item>At a tap on the button, the mixer sets the cake as the item of <see cref="simpleSpawner"/>, and tells content to let the machine
/// run (<see cref="StartMachine"/>).</item>
/// <item>When the machine has run, content calls <see cref="SpawnItem"/>, which raises <see cref="OnBlendEnd"/>.</item>
/// <item>At that event, content lets the spawner make the cake.</item>
/// </list>
/// </remarks>
public sealed class CorvelleThreeCakeMixer : Prop
{
    public BlendingIngredients BlendIngredients = new();
    public GameObject? IngredientSocketHolder; // the parent of the sockets, which may be hidden until the first tap on the button
    public DynamicGetReference? ButtonRef; // names a button in the room's other scene, which replaces Button
    public DynamicGetReference? AnimationSceneRef; // names an action in the room's other scene, which replaces BlenderAnimation
    public Clickable Button = null!;
    public ActionBase BlenderAnimation = null!; // its revert starts the machine; its execution complains that no cake can be made
    public SimpleSpawner? simpleSpawner; // makes the cakes, as children of this component's object
    public Socket CommonIngredientsSocket = null!;
    public Socket UnicIngredientsSocket = null!;
    public FrameworkEvent OnBlendStart = new();
    public FrameworkEvent OnBlendEnd = new();
    public FrameworkEvent OnAllIngredientsIn = new();
    public FrameworkEvent OnBeforeRoomSave = new(); // content must let a cake that is being mixed come at once

    private string? _lastOfferedSpecial; // the special ingredient that was last held over its socket
    private bool _isMixing; // a cake is being mixed
    private bool _wasTappedSinceCake; // the button was tapped since the last cake

    /// <summary>The mixer has noticed an ingredient, or has forgotten them all.</summary>
    public event Action? OnIngredientsChanged;

    /// <summary>
    /// The word of the special ingredient, or null if there is none. One that lies in its socket comes before one that was only held over
    /// it.
    /// </summary>
    private string? Special => UnicIngredientsSocket.Elements.Select(WordOf).LastOrDefault(IsSpecial) ?? _lastOfferedSpecial;

    /// <summary>Whether the last cake is still in the mixer. Sounds that play here are children of the mixer as well.</summary>
    private bool HasCake => !Transform.Children.All(SimpleSpawner.IsSound);

    protected override void Start()
    {
        BlenderAnimation = FindNamed<ActionBase>(AnimationSceneRef) ?? BlenderAnimation;
        Button = FindNamed<Clickable>(ButtonRef) ?? Button;

        WhenTapped(Button, Button_OnTapped);
        foreach (Socket? place in new Socket?[] { CommonIngredientsSocket, UnicIngredientsSocket, GetComponent<Socket>() })
            TakesOnlyWhile(place, () => !_isMixing); // otherwise an ingredient would be used up with those of the present cake
        WhenOffered(CommonIngredientsSocket, NoticeCommonIngredient);
        WhenOffered(UnicIngredientsSocket, NoticeSpecialIngredient);
        WhenReceived(UnicIngredientsSocket, _ => OnIngredientsChanged?.Invoke()); // an ingredient may also come back there by itself
        BeforeSave(EmptyBeforeSave);
        OnIngredientsChanged?.Invoke(); // the lamps still show the ingredients from before the save
    }

    public bool CheckIfAllIngredientsAreReady() => BlendIngredients.CommonIngredients.All(each => each.isUsed) && Special is not null;

    /// <summary>
    /// Ends the mixing: uses up the ingredients, and tells content to make the cake. Content calls this when the mixer has run.
    /// </summary>
    public void SpawnItem()
    {
        if (!_isMixing) return;
        _isMixing = false;
        UseUpAllIn(UnicIngredientsSocket);
        ForgetIngredients();
        OnBlendEnd.Invoke();
    }

    /// <summary>Finds a component on the object that a reference names.</summary>
    private static T? FindNamed<T>(DynamicGetReference? reference) where T : Component =>
        (reference.OrNone()?.GetObject() as Component)?.GetComponent<T>();

    /// <summary>Returns the word by which the mixer knows an ingredient, or null for anything else.</summary>
    private static string? WordOf(SocketHandlerBase? item) => item.OrNone()?.GetComponent<DataHolderString>()?.GetValue();

    private void Button_OnTapped()
    {
        if (!_wasTappedSinceCake) IngredientSocketHolder.OrNone()?.IsActiveSelf = true;
        _wasTappedSinceCake = true;

        bool canMakeCake = CheckIfAllIngredientsAreReady() && !HasCake;
        if (!canMakeCake)
        {
            Complain();
            return;
        }
        BeginToMix();
        StartMachine(); // if the recipes have no cake for the ingredient, it runs all the same, and nothing comes out
    }

    private void Complain() => BlenderAnimation.Execute();

    private void StartMachine() => BlenderAnimation.Revert();

    private GameObject? FindCakeOf(string? special)
    {
        int index = Array.IndexOf(BlendIngredients.UnicIngredientsList, special);
        return BlendIngredients.ResultFoods.ElementAtOrDefault(index).OrNone();
    }

    /// <summary>Begins to mix the cake that the special ingredient makes, if the recipes have one.</summary>
    private void BeginToMix()
    {
        if (simpleSpawner == null) return;
        GameObject? cake = FindCakeOf(Special);
        _isMixing = cake is not null; // the ingredient may have been changed while the mixer ran for another cake
        if (cake is null) return;
        simpleSpawner.item = cake;
        OnBlendStart.Invoke();
    }

    private bool IsSpecial(string? word) => Array.IndexOf(BlendIngredients.UnicIngredientsList, word) >= 0;

    private void NoticeSpecialIngredient(SocketHandlerBase item)
    {
        if (WordOf(item) is not { } word) return;
        _lastOfferedSpecial = IsSpecial(word) ? word : null;
        OnIngredientsChanged?.Invoke();
    }

    private void NoticeCommonIngredient(SocketHandlerBase item)
    {
        if (WordOf(item) is not { } word) return;
        foreach (CommonIngredients ingredient in BlendIngredients.CommonIngredients)
        {
            if (ingredient.isUsed || ingredient.name != word) continue;
            ingredient.isUsed = true;
            OnIngredientsChanged?.Invoke();
            if (CheckIfAllIngredientsAreReady()) OnAllIngredientsIn.Invoke();
        }
    }

    /// <summary>Forgets all ingredients, and uses up the common ones.</summary>
    private void ForgetIngredients()
    {
        _wasTappedSinceCake = false;
        _lastOfferedSpecial = null;
        foreach (CommonIngredients ingredient in BlendIngredients.CommonIngredients) ingredient.isUsed = false;
        UseUpAllIn(CommonIngredientsSocket);
        OnIngredientsChanged?.Invoke();
    }

    private static void UseUpAllIn(Socket socket)
    {
        foreach (SocketHandlerBase item in socket.Elements.ToList()) item.OrNone()?.GetComponent<Draggable>()?.UseUp(scaleDown: true);
    }

    /// <summary>
    /// Uses up the common ingredients, since a save doesn't tell which of them the mixer has noticed. The special one can stay:
    /// <see cref="Special"/> finds it in its socket. While a cake is being mixed, however, content answers
    /// <see cref="OnBeforeRoomSave"/> with <see cref="SpawnItem"/>, which uses up the special one as well.
    /// </summary>
    private void EmptyBeforeSave()
    {
        ForgetIngredients();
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
        public string[] UnicIngredientsList = []; // the words of the special ingredients
        public CommonIngredients[] CommonIngredients = [];
        public GameObject[] ResultFoods = []; // in the order of the special ingredients
    }
}
