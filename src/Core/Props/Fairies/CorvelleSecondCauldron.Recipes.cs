namespace Framework.Custom;

// This part of the cauldron is about the recipes. Each page of a book has one: the ingredients that the child has to throw in, and the
// creature that comes out then.
public partial class CorvelleSecondCauldron
{
    /// <summary>The ingredients of all recipes. Anything else counts as none. The numbers are saved.</summary>
    public enum CauldronIngredients { water = 0, blood = 1, hands = 2, leaves = 3, eyes = 4, mushrooms = 5, none = 6 }

    private BookIngredients? FindRecipes(string bookName) => books.Find(book => book.bookName == bookName);

    /// <param name="name">The name of a thing that was thrown in.</param>
    private CauldronIngredients FindIngredient(string name) =>
        allIngredients.Find(known => known.name == name)?.ingr ?? CauldronIngredients.none;

    private Sprite? FindPicture(CauldronIngredients ingredient) => allIngredients.Find(known => known.ingr == ingredient)?.ingrSprite;

    /// <summary>Says how an ingredient is recognised and shown.</summary>
    [Saved]
    public class CauldronIngredientSprites
    {
        public string name = ""; // the name of all things that are this ingredient
        public CauldronIngredients ingr;
        public Sprite? ingrSprite; // floats above the cauldron while the ingredient is missing
    }

    /// <summary>An ingredient on a page.</summary>
    [Saved]
    public class CauldronIngredientAccepted
    {
        public CauldronIngredients ingr;
        public bool accepted; // whether the ingredient is in the cauldron already
    }

    /// <summary>The two recipes of a book. Each page has one, for which saves have fields of their own.</summary>
    [Saved]
    public class BookIngredients
    {
        private static readonly int[] _pages = [FIRST_PAGE, SECOND_PAGE];

        public string bookName = ""; // also the name of the book's object
        public List<CauldronIngredientAccepted> ingredients1 = []; // on the first page
        public List<CauldronIngredientAccepted> ingredients2 = []; // on the second page
        public Socket? monsterSpawner1; // hides the creature that the first page calls
        public Socket? monsterSpawner2; // hides the creature that the second page calls

        internal bool IsAnyPageDone => Array.Exists(_pages, CheckIfDone);

        internal bool AreAllPagesDone => Array.TrueForAll(_pages, CheckIfDone);

        /// <summary>Returns whether all ingredients of a page are in the cauldron.</summary>
        public bool CheckIfDone(int page) => GetIngredientList(page).TrueForAll(ingredient => ingredient.accepted);

        public List<CauldronIngredientAccepted> GetIngredientList(int page) => page == FIRST_PAGE ? ingredients1 : ingredients2;

        /// <summary>Returns the socket that hides the creature of a page.</summary>
        public Socket? GetSpawner(int page) => page == FIRST_PAGE ? monsterSpawner1 : monsterSpawner2;

        /// <summary>Makes both pages ask for all their ingredients again.</summary>
        public void ClearIngredients()
        {
            foreach (int page in _pages) Clear(page);
        }

        /// <summary>Notes that an ingredient is in the cauldron. If the page doesn't ask for it, nothing happens.</summary>
        public void SetIngrediantToAccepted(int page, CauldronIngredients ingredient)
        {
            foreach (CauldronIngredientAccepted wanted in GetIngredientList(page))
            {
                if (wanted.ingr == ingredient) wanted.accepted = true;
            }
        }

        /// <summary>
        /// Makes each page that is done ask for its ingredients again if the creature of that page is back in its socket. A creature that
        /// is thrown away comes back there, and can then be called once more.
        /// </summary>
        internal void ReopenPages()
        {
            foreach (int page in _pages)
            {
                if (CheckIfDone(page) && FindCreature(GetSpawner(page)) is not null) Clear(page);
            }
        }

        private void Clear(int page)
        {
            foreach (CauldronIngredientAccepted ingredient in GetIngredientList(page)) ingredient.accepted = false;
        }
    }
}
