using Corner = Framework.Custom.SpriteCompare.Corner;

namespace Framework.Custom;

/// <summary>A dish, and the pictures of what it is made of.</summary>
[Saved]
public class Recipe
{
    public string name = ""; // only the save format asks for it
    public GameObject dish = null!;
    public Sprite[] ingredients = [];
    public bool[] ingredientsChecker = []; // those that were found in the pot
    public bool tryToGetASprite; // of food that has no pictures of its bites, the one that it shows counts
    public bool compareColors = true;
    public Vector2 samplingAmmount = new(3, 3);
    public Corner samplingCorner = Corner.Centerish;
}
