using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A pot that takes a few things and makes a dish of them: the one whose recipe they are, or else a funny one.</summary>
[Saved]
public class DishMaker : Prop
{
    private const float COOKS_FOR = 0.5f; // seconds

    public Recipe[] recipes = []; // the first that fits counts
    public GameObject[] badFoods = [];
    public Socket foodSocket = null!; // as many things as it takes make a dish
    public FrameworkEvent ingredientsReady = new();
    public int ingredientCounter;
    public int approvedIngredients;
    public List<GameObject> foodIngredients = [];

    private SpriteCompare spriteComparator = null!;
    private Recipe? goodRecipe; // none: what is in it makes bad food
    private bool readyToMakeDish;
    private bool _isServing;
    private Work _cooking = null!;

    protected override void Start()
    {
        spriteComparator = GetComponent<SpriteCompare>()!;
        _cooking = new Work(this, IE_Cook);
        WhenReceived(foodSocket, FoodSocket_OnReceived);
        WhenRemoved(foodSocket, FoodSocket_OnRemoved);
    }

    public void MakeDish()
    {
        if (readyToMakeDish) _cooking.Begin();
    }

    /// <summary>Looks into the pot anew, as after a load.</summary>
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
        if (!foodIngredients.Remove(item.GameObject)) return; // it was the finished dish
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

    private Recipe? GetRecipe() => Array.Find(recipes, recipe => recipe.ingredients.Length > 0 && Fits(recipe));

    /// <summary>Each thing ticks off every entry that shows it, so that a recipe may name one twice.</summary>
    private bool Fits(Recipe recipe)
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
                if (recipe.ingredientsChecker[i] || !ShowsTheSame(ingredient, picture, recipe.compareColors)) continue;
                recipe.ingredientsChecker[i] = true;
                approvedIngredients++;
            }
        }
        return approvedIngredients == recipe.ingredients.Length;
    }

    private bool ShowsTheSame(Sprite ingredient, Sprite picture, bool alsoInColor) =>
        spriteComparator.CompareDimensions(ingredient, picture) &&
        (!alsoInColor || spriteComparator.CompareColors(ingredient, picture));

    private static Sprite? PictureOf(GameObject item, bool anyPicture) =>
        item.GetComponent<ActionSpriteAnimator>()?.sprites.FirstOrDefault().OrNone() ??
        (anyPicture ? item.GetComponentBelow<SpriteRenderer>()?.Sprite : null);

    // What it has made stays what it is until somebody takes it out and puts it in again.
    private bool IsIngredient(GameObject item) => foodIngredients.Contains(item) ||
        !recipes.Select(recipe => recipe.dish).Concat(badFoods)
            .Any(dish => PictureOf(dish, anyPicture: true) == PictureOf(item, anyPicture: true));

    private IEnumerator IE_Cook()
    {
        GameObject? dish = goodRecipe?.dish ?? (badFoods.Length > 0 ? badFoods[Chance.Range(0, badFoods.Length)] : null);
        yield return Wait.EndOfFrame;
        foreach (GameObject ingredient in foodIngredients.ToList()) ingredient.GetComponent<Draggable>()?.UseUp();
        yield return Wait.Seconds(COOKS_FOR);
        SpawnDish(dish);
    }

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
