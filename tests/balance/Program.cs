using Balance.Tuning;

// The numbers of the game. "write" brings what the classes in tuning/ say into the documents of the game.
if (args is ["write"])
{
    Documents.WriteAll();
    return;
}

Console.WriteLine("balance write");
