using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A pot that makes a dish of a few ingredients: the one whose recipe they fit, or a funny one if they fit none.</summary>
[Saved]
public class DishMaker : Prop
{
    private const float COOKING_SECONDS = 0.5f;

    public Recipe[] recipes = []; // of several that fit, the first is cooked
    public GameObject[] badFoods = []; // the funny dishes
    public Socket foodSocket = null!; // takes the ingredients; once it is full, a dish can be made
    public FrameworkEvent ingredientsReady = new();
    public int ingredientCounter; // how many ingredients are in the pot
    public int approvedIngredients; // how many entries of the recipe that was looked at last were found in the pot
    public List<GameObject> foodIngredients = []; // the ingredients in the pot

    private SpriteCompare spriteComparator = null!;
    private Recipe? goodRecipe; // null if the ingredients fit no recipe
    private bool readyToMakeDish; // the pot is full
    private bool _isServing; // the finished dish is put into the pot, and is no ingredient
    private Work _cooking = null!;

    protected override void Start()
    {
        spriteComparator = GetComponent<SpriteCompare>()!;
        _cooking = new Work(this, IE_Cook);
        WhenReceived(foodSocket, FoodSocket_OnReceived);
        WhenRemoved(foodSocket, FoodSocket_OnRemoved);
    }

    /// <summary>Cooks the ingredients, if the pot is full.</summary>
    public void MakeDish()
    {
        if (readyToMakeDish) _cooking.Begin();
    }

    /// <summary>Finds out anew which ingredients are in the pot, as after a load.</summary>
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
        if (!foodIngredients.Remove(item.GameObject)) return; // somebody has taken the finished dish
        approvedIngredients = 0;
        CheckReadiness();
    }

    private void CheckReadiness()
    {
        ingredientCounter = foodIngredients.Count;
        readyToMakeDish = ingredientCounter == foodSocket.maxAcceptedItems;
        if (!readyToMakeDish) return;
        goodRecipe = GetRecipe();
        ingredientsReady.Invoke();
    }

    /// <summary>Returns the first recipe that the ingredients in the pot fit, or null.</summary>
    private Recipe? GetRecipe()
    {
        foreach (Recipe recipe in recipes)
        {
            if (recipe.ingredients.Length > 0 && CheckIngredients(recipe)) return recipe;
        }
        return null;
    }

    /// <summary>
    /// Ticks off the ingredients of a recipe that are in the pot. One that the recipe names twice needs to be there only once: it counts
    /// for each entry that shows it.
    /// </summary>
    /// <returns>Whether the pot has all of them.</returns>
    private bool CheckIngredients(Recipe recipe)
    {
        spriteComparator.samplingAmmount = recipe.samplingAmmount;
        spriteComparator.SetSamplingCorner(recipe.samplingCorner);
        recipe.ingredientsChecker = new bool[recipe.ingredients.Length];
        approvedIngredients = 0;
        foreach (GameObject item in foodIngredients)
        {
            if (PictureOf(item, recipe.tryToGetASprite) is not { } picture) continue;
            foreach ((int i, Sprite ingredient) in recipe.ingredients.Index())
            {
                bool isTickedOff = recipe.ingredientsChecker[i];
                if (isTickedOff || !ShowsTheSame(ingredient, picture, recipe.compareColors)) continue;
                recipe.ingredientsChecker[i] = true;
                approvedIngredients++;
            }
        }
        return approvedIngredients == recipe.ingredients.Length;
    }

    private bool ShowsTheSame(Sprite ingredient, Sprite picture, bool alsoInColor) =>
        spriteComparator.CompareDimensions(ingredient, picture) &&
        (!alsoInColor || spriteComparator.CompareColors(ingredient, picture));

    /// <summary>Returns the picture of food before its first bite.</summary>
    /// <param name="anyPicture">Whether to return the picture that an item shows now, if it has no pictures of its bites.</param>
    private static Sprite? PictureOf(GameObject item, bool anyPicture) =>
        item.GetComponent<ActionSpriteAnimator>()?.sprites.FirstOrDefault().OrNone() ??
        (anyPicture ? item.GetComponentBelow<SpriteRenderer>()?.Sprite : null);

    /// <summary>
    /// Whether something in the pot is an ingredient. A dish that was made there is none, until somebody takes it out and puts it in again.
    /// </summary>
    private bool IsIngredient(GameObject item)
    {
        if (foodIngredients.Contains(item)) return true;
        IEnumerable<GameObject> dishes = recipes.Select(recipe => recipe.dish).Concat(badFoods);
        return !dishes.Any(dish => PictureOf(dish, anyPicture: true) == PictureOf(item, anyPicture: true));
    }

    private IEnumerator IE_Cook()
    {
        GameObject? dish = goodRecipe?.dish ?? ChooseFunnyDish();
        yield return Wait.EndOfFrame;
        foreach (GameObject ingredient in foodIngredients.ToList()) ingredient.GetComponent<Draggable>()?.UseUp();
        yield return Wait.Seconds(COOKING_SECONDS);
        SpawnDish(dish);
    }

    private GameObject? ChooseFunnyDish() => badFoods.Length > 0 ? badFoods[Chance.Range(0, badFoods.Length)] : null;

    private void SpawnDish(GameObject? template)
    {
        if (template == null) return;
        GameObject dish = Clone(template, foodSocket.Transform);
        dish.IsActiveSelf = true;
        _isServing = true;
        foodSocket.HoldMe(dish);
        _isServing = false;
    }
}
