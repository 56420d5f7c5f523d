namespace Content.Household;

/// <summary>Books and newspapers. A tap turns the page.</summary>
public static class Reading
{
    public static readonly ToyKind OpenBook = Book(Icons.OpenBook, 44), ClosedBook = Book(Icons.ClosedBook, 54);
    public static readonly ToyKind Books = Book(Icons.Books, 52), Notebook = Book(Icons.Notebook, 44);
    public static readonly ToyKind Newspaper = new(Icons.Newspaper, Stuff.Paper, 48, Sounds.House.Page);

    private static ToyKind Book(Picture look, float high) => new(look, Stuff.Book, high);
}
