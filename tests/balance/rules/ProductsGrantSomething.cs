using Shaftwell.Progression;
using Shaftwell.Rewards;

namespace Balance.Rules;

/// <summary>Whoever pays for a product of the store gets things that the game knows.</summary>
public sealed class ProductsGrantSomething : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var products = book.Read<List<Product>>("iap_products").Concat(book.Read<List<Product>>("bundles")).ToList();

        foreach (var id in products.CountBy(product => product.Id).Where(entry => entry.Value > 1))
        {
            yield return $"product {id.Key}: is there {id.Value} times";
        }

        foreach (var product in products)
        {
            if (product.Payloads is not { Count: > 0 })
            {
                yield return $"product {product.Id}: grants nothing";
                continue;
            }

            foreach (var payload in product.Payloads.Where(payload => !payload.IsKnown))
            {
                yield return $"product {product.Id}: grants {payload}";
            }
        }
    }

    private sealed record Product(string Id, List<Payload>? Payloads);

    private sealed record Payload(string Subtype, string Data, double Quantity)
    {
        public bool IsKnown => Quantity > 0 && Subtype switch
        {
            "hard" or "soft" or "prestige" => Data.Length == 0,
            "fast" => Data is "1" or "2" or "3",
            "chest" => Enum.TryParse<ChestTypes>(Data, out _),
            "card" => Enum.TryParse<Rarity>(Data, out _),
            "xmas_skin_pack" => true,
            _ => false,
        };

        public override string ToString() => $"{Quantity} {Subtype} {Data}";
    }
}
