using Corner = Framework.Custom.SpriteCompare.Corner;

namespace Framework.Custom;

/// <summary>A dish that a <see cref="DishMaker"/> can make, and the pictures of its ingredients.</summary>
[Saved]
public class Recipe
{
    public string name = ""; // only the save format asks for it
    public GameObject dish = null!;
    public Sprite[] ingredients = [];
    public bool[] ingredientsChecker = []; // for each ingredient, whether it was found in the pot
    public bool tryToGetASprite; // food without pictures of its bites is recognised by the picture that it shows
    public bool compareColors = true; // otherwise pictures of the same size count as the same
    public Vector2 samplingAmmount = new(3, 3); // the size in pixels of the block whose colours are compared
    public Corner samplingCorner = Corner.Centerish;
}
