namespace Wicker.Services;

/// <summary>Addresses and identifiers that belong to a build, not to a player.</summary>
public interface IGeneralConfig
{
    string PrivacyPolicyURL { get; }

    /// <summary>The service that knows the privacy law of the place where the player is.</summary>
    string LocationServiceURL { get; }

    /// <summary>The store's page of an application; {0} stands for its identifier.</summary>
    string StorePageURI { get; }

    /// <summary>The identifier of this application in the store.</summary>
    string StoreAppID { get; }

    /// <summary>The store's page of this application.</summary>
    string StorePage => string.Format(StorePageURI, StoreAppID);
}
