using Balance.Play;
using Balance.Tuning;

// The numbers of the game.
//   write                  brings what the classes in tuning/ say into the documents of the game
//   play [minutes] [rank]  lets somebody play the gold line with them, and tells how it went
switch (args)
{
    case ["write"]:
        Documents.WriteAll();
        break;
    case ["play", ..]:
        Play(Read(1, 240), Read(2, 3));
        break;
    default:
        Console.WriteLine("balance write | play [minutes] [rank]");
        break;
}

int Read(int place, int otherwise) => args.Length > place ? int.Parse(args[place]) : otherwise;

static void Play(int minutes, int rank)
{
    using var session = new Session(rank);
    Console.WriteLine("minute  purchases  income  really earned");

    for (var i = 0; i < minutes; i++)
    {
        var minute = session.PlayMinute();
        Console.WriteLine(
            $"{minute.Number,6}  {minute.Purchases,9}  {minute.Income,6:0}  {minute.Earned / minute.Promised,12:0%}");
    }
}
