using Corner = Framework.Custom.SpriteCompare.Corner;

namespace Framework.Custom;

/// <summary>
/// A dish that a <see cref="DishMaker"/> can make, and the pictures of its ingredients. The pot recognises food by comparing pictures:
/// their sizes, and the colours in a small block of each.
/// </summary>
[Saved]
public class Recipe
{
    public string name = ""; // only the save format asks for it
    public GameObject dish = null!; // the template of the dish
    public Sprite[] ingredients = [];
    public bool[] ingredientsChecker = []; // for each ingredient, whether the pot had it when the DishMaker last looked
    public bool tryToGetASprite; // whether food without pictures of its bites is recognised, too, by the picture that it shows
    public bool compareColors = true; // if this is off, food of the same size counts as the same

    // The block whose colours are compared: its size in pixels, and where in the pictures it is.
    public Vector2 samplingAmmount = new(3, 3);
    public Corner samplingCorner = Corner.Centerish;
}
