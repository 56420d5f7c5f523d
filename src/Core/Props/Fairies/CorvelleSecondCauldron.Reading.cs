namespace Framework.Custom;

// This part of the cauldron is about the recipe book on the stand beside it. A book has two pages with a recipe each, and a tap turns to
// the other page. A page is done once all its ingredients are in the cauldron, which calls its creature. The book doesn't open there any
// more. If the child throws the creature away, ReopenPages makes the page ask for its ingredients again.
public partial class CorvelleSecondCauldron
{
    private Action? _stopListeningToBook;

    private int OtherPage => pageNumber == FIRST_PAGE ? SECOND_PAGE : FIRST_PAGE;

    /// <summary>Opens a book that was put onto the stand. If nothing is left to brew from the book, it falls off again.</summary>
    private void OpenBook(SocketHandlerBase book)
    {
        currentBook = FindRecipes(book.Name);
        currentBook?.ReopenPages();
        if (currentBook is null || currentBook.AreAllPagesDone)
        {
            BookStand.TryToRemove(book, drop: true);
            return;
        }

        if (currentBook.CheckIfDone(pageNumber)) pageNumber = OtherPage;
        bookOpens?.Execute();
        ShowOpenBook(book.GetComponent<Draggable>());
        StartFloatingAnimation();
        ShowIngredients(book.Name);
        SetMouthOpen(true);
    }

    /// <summary>Opens the book that lay on the stand when the room was saved. After a load, the stand raises no event for it.</summary>
    private void GoOnReading(Draggable book)
    {
        currentBook = FindRecipes(book.Name); // after a load, the field holds a copy, and not the object in the list of books
        ShowOpenBook(book);
        ShowIngredients(book.Name);
        foreach (CauldronIngredientAccepted ingredient in currentBook?.GetIngredientList(pageNumber) ?? [])
        {
            if (ingredient.accepted && FindPicture(ingredient.ingr) is { } picture) HideFloatingIngredient(picture);
        }
    }

    /// <summary>Hides the open book and the ingredients, when the book has left the stand.</summary>
    private void CloseBook(SocketHandlerBase book)
    {
        _stopListeningToBook?.Invoke();
        _stopListeningToBook = null;
        book.GetComponent<Draggable>()?.draggableCollider.IsEnabled = true; // it is off while the cauldron brews
        bookAnimation.GameObject.IsActiveSelf = false;

        // A book of which no page is done forgets the ingredients that are in the cauldron. Otherwise it keeps them.
        BookIngredients? recipes = FindRecipes(book.Name);
        if (recipes?.IsAnyPageDone == false) recipes.ClearIngredients();

        StopFloatingAnimation();
        HideFloatingIngredients();
        currentBook = null;
        SetMouthOpen(false);
    }

    /// <summary>Turns to the other page, unless its recipe is done.</summary>
    private void TurnPage()
    {
        if (BookOnStand is not { } book) return;
        currentBook = FindRecipes(book.Name);
        currentBook?.ReopenPages();
        bool hasOtherRecipe = currentBook?.CheckIfDone(OtherPage) == false;
        if (!hasOtherRecipe) return;

        ShowPage(); // ends a turn that is still under way, and gets the film ready to turn the leaf from this page
        pageNumber = OtherPage;
        bookAnimation.ExecuteRevert(); // turns the leaf
        ShowIngredients(book.Name);
    }

    private void DropBook()
    {
        if (BookStand.GetComponentBelow<SocketHandlerBase>() is { } book) BookStand.TryToRemove(book, drop: true);
        HideFloatingIngredients();
    }

    private void ShowOpenBook(Draggable? book)
    {
        _stopListeningToBook = WhenTapped(book, TurnPage);
        bookAnimation.GameObject.IsActiveSelf = true;
        ShowPage();

        // The film has pictures of several books. A picture that has the name of a book is shown only for that book.
        foreach (GameObject frame in bookAnimation.gameObjects)
        {
            foreach (Transform picture in frame.Transform.Children)
            {
                if (FindRecipes(picture.Name) is { } owner) picture.GameObject.IsActiveSelf = owner == currentBook;
            }
        }
    }

    /// <summary>Shows the open page at once, and makes the film ready to turn from there to the other page.</summary>
    private void ShowPage()
    {
        bool isFirst = pageNumber == FIRST_PAGE;
        int frame = isFirst ? 0 : bookAnimation.AnimationStatesCount - 1;
        bookAnimation.ResetAnimation(updateVisualState: false);
        bookAnimation.Display(frame, newDirection: isFirst ? 1 : -1);
    }

    /// <summary>Sets whether a finger can take the book off the stand.</summary>
    private void SetBookFree(bool isFree) => BookOnStand?.draggableCollider.IsEnabled = isFree;
}
