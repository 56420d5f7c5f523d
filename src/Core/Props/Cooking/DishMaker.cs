using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A pot that makes a dish of a few ingredients: the one whose recipe they fit, or a funny one if they fit none.</summary>
/// <remarks>Recipes name their ingredients by pictures. So the pot compares these with the pictures of the food that is in it.</remarks>
[Saved]
public class DishMaker : Prop
{
    private const float COOKING_SECONDS = 0.5f;

    public Recipe[] recipes = []; // of several that fit, the first is cooked
    public GameObject[] badFoods = []; // the funny dishes
    public Socket foodSocket = null!; // takes the ingredients; once it is full, a dish can be made
    public FrameworkEvent ingredientsReady = new();
    public int ingredientCounter; // how many ingredients are in the pot, for content that shows this
    public int approvedIngredients; // how many entries of the last compared recipe are in the pot; only the save format needs this
    public List<GameObject> foodIngredients = []; // the ingredients in the pot

    private SpriteCompare _comparer = null!;
    private bool _isReady; // the pot is full, and _recipe says what it makes
    private Recipe? _recipe; // null for a funny dish
    private bool _isServing; // on while the finished dish is put into the pot, so that it isn't taken for an ingredient
    private Work _cooking = null!;

    protected override void Start()
    {
        _comparer = GetComponent<SpriteCompare>()!;
        _cooking = new Work(this, IE_Cook);
        WhenReceived(foodSocket, FoodSocket_OnReceived);
        WhenRemoved(foodSocket, FoodSocket_OnRemoved);
    }

    /// <summary>Cooks the ingredients, if the pot is full.</summary>
    public void MakeDish()
    {
        if (_isReady) _cooking.Begin();
    }

    /// <summary>Finds out anew which ingredients are in the pot. Content calls this after each load.</summary>
    public void SocketCheck()
    {
        IEnumerable<GameObject> held = foodSocket.Elements.Where(item => item != null).Select(item => item.GameObject);
        foodIngredients = [.. held.Where(IsIngredient)];
        CheckReadiness();
    }

    private void FoodSocket_OnReceived(SocketHandlerBase item)
    {
        if (_isServing || foodIngredients.Contains(item.GameObject)) return;
        foodIngredients.Add(item.GameObject);
        CheckReadiness();
    }

    private void FoodSocket_OnRemoved(SocketHandlerBase item)
    {
        bool wasIngredient = foodIngredients.Remove(item.GameObject);
        if (!wasIngredient) return; // it was the finished dish
        approvedIngredients = 0;
        CheckReadiness();
    }

    /// <summary>Finds the recipe as soon as the pot is full. Call this whenever the ingredients have changed.</summary>
    private void CheckReadiness()
    {
        ingredientCounter = foodIngredients.Count;
        _isReady = ingredientCounter == foodSocket.maxAcceptedItems;
        if (!_isReady) return;
        _recipe = FindRecipe();
        ingredientsReady.Invoke();
    }

    /// <summary>Returns the first recipe that the ingredients in the pot fit, or null.</summary>
    private Recipe? FindRecipe()
    {
        foreach (Recipe recipe in recipes)
        {
            if (recipe.ingredients.Length > 0 && HasAllIngredients(recipe)) return recipe;
        }
        return null;
    }

    /// <summary>Returns whether the pot has all ingredients of a recipe, and notes in the recipe which of them it has.</summary>
    private bool HasAllIngredients(Recipe recipe)
    {
        _comparer.samplingAmmount = recipe.samplingAmmount;
        _comparer.SetSamplingCorner(recipe.samplingCorner);
        recipe.ingredientsChecker = new bool[recipe.ingredients.Length];
        foreach (GameObject item in foodIngredients)
        {
            if (PictureOf(item, recipe.tryToGetASprite) is { } picture) TickOff(recipe, picture);
        }
        approvedIngredients = recipe.ingredientsChecker.Count(isFound => isFound);
        return recipe.ingredientsChecker.All(isFound => isFound);
    }

    /// <summary>
    /// Ticks off each entry of a recipe that shows a certain food. If the recipe names a food twice, one piece of it is enough for both.
    /// </summary>
    private void TickOff(Recipe recipe, Sprite food)
    {
        for (int i = 0; i < recipe.ingredients.Length; i++)
        {
            bool isFoundAlready = recipe.ingredientsChecker[i];
            if (!isFoundAlready && LookAlike(recipe.ingredients[i], food, recipe.compareColors)) recipe.ingredientsChecker[i] = true;
        }
    }

    private bool LookAlike(Sprite ingredient, Sprite food, bool alsoInColor) =>
        _comparer.CompareDimensions(ingredient, food) && (!alsoInColor || _comparer.CompareColors(ingredient, food));

    /// <summary>Returns the picture by which an item is recognised: that of the whole food, before its first bite.</summary>
    /// <param name="anyPicture">
    /// Whether an item without pictures of its bites is recognised by the picture that it shows now. If not, null is returned for it.
    /// </param>
    private static Sprite? PictureOf(GameObject item, bool anyPicture)
    {
        Sprite? whole = item.GetComponent<ActionSpriteAnimator>()?.sprites.FirstOrDefault().OrNone();
        if (whole is not null || !anyPicture) return whole;
        return item.GetComponentBelow<SpriteRenderer>()?.Sprite;
    }

    /// <summary>Returns whether something in the pot is an ingredient, and not a finished dish that nobody has taken yet.</summary>
    private bool IsIngredient(GameObject item)
    {
        if (foodIngredients.Contains(item)) return true; // even a dish is an ingredient if somebody has taken it and put it in again
        Sprite? look = PictureOf(item, anyPicture: true);
        IEnumerable<GameObject> dishes = recipes.Select(recipe => recipe.dish).Concat(badFoods);
        bool isDish = dishes.Any(dish => PictureOf(dish, anyPicture: true) == look);
        return !isDish;
    }

    private IEnumerator IE_Cook()
    {
        GameObject? dish = _recipe?.dish ?? ChooseFunnyDish();
        yield return Wait.EndOfFrame; // all else that answers the button still finds the ingredients
        foreach (GameObject ingredient in foodIngredients.ToList()) ingredient.GetComponent<Draggable>()?.UseUp();
        yield return Wait.Seconds(COOKING_SECONDS);
        Serve(dish);
    }

    private GameObject? ChooseFunnyDish() => badFoods.Length > 0 ? badFoods[Chance.Range(0, badFoods.Length)] : null;

    private void Serve(GameObject? template)
    {
        if (template == null) return;
        GameObject dish = Clone(template, foodSocket.Transform);
        dish.IsActiveSelf = true;
        _isServing = true;
        foodSocket.HoldMe(dish);
        _isServing = false;
    }
}
