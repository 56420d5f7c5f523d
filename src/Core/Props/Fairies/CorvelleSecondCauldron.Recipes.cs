namespace Framework.Custom;

// What each book asks for, and whom that calls.
public partial class CorvelleSecondCauldron
{
    public enum CauldronIngredients { water = 0, blood = 1, hands = 2, leaves = 3, eyes = 4, mushrooms = 5, none = 6 }

    private BookIngredients? GetBook(string name) => books.Find(book => book.bookName == name);

    private CauldronIngredients GetIngredientFromName(string name) =>
        allIngredients.Find(known => known.name == name)?.ingr ?? CauldronIngredients.none;

    private Sprite? GetSpriteFromIngredients(CauldronIngredients kind) =>
        allIngredients.Find(known => known.ingr == kind)?.ingrSprite;

    /// <summary>A kind, the name of the object that is one, and the picture that floats above the cauldron for it.</summary>
    [Saved]
    public class CauldronIngredientSprites
    {
        public string name = "";
        public CauldronIngredients ingr;
        public Sprite? ingrSprite;
    }

    /// <summary>One thing that a page asks for, and whether it fell in already.</summary>
    [Saved]
    public class CauldronIngredientAccepted
    {
        public CauldronIngredients ingr;
        public bool accepted;
    }

    /// <summary>A book by its object's name, with its first page, 1, and the other, 0.</summary>
    [Saved]
    public class BookIngredients
    {
        public string bookName = "";
        public List<CauldronIngredientAccepted> ingredients1 = [];
        public List<CauldronIngredientAccepted> ingredients2 = [];
        // Each holds the creature of its page.
        public Socket? monsterSpawner1;
        public Socket? monsterSpawner2;

        public bool CheckIfDone(int page) => GetIngredientList(page).TrueForAll(entry => entry.accepted);

        public List<CauldronIngredientAccepted> GetIngredientList(int page) => page == FIRST_PAGE ? ingredients1 : ingredients2;

        public Socket? GetSpawner(int page) => page == FIRST_PAGE ? monsterSpawner1 : monsterSpawner2;

        public void ClearIngredients()
        {
            for (int page = 0; page < PAGES; page++) Clear(page);
        }

        public void SetIngrediantToAccepted(int page, CauldronIngredients ingredient)
        {
            foreach (CauldronIngredientAccepted entry in GetIngredientList(page)) entry.accepted |= entry.ingr == ingredient;
        }

        /// <summary>Thrown away, a creature grows back in its spawner: then it can be cooked up once more.</summary>
        internal void ReopenPages()
        {
            for (int page = 0; page < PAGES; page++)
            {
                if (CheckIfDone(page) && FindCreature(GetSpawner(page)) is not null) Clear(page);
            }
        }

        private void Clear(int page)
        {
            foreach (CauldronIngredientAccepted entry in GetIngredientList(page)) entry.accepted = false;
        }
    }
}
