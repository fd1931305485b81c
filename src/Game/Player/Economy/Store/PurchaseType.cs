/*
 * Names products as an enum; FarmPass_999, FarmVIP_999, PetVIP_999 and SpecialOffer_99 are also
 * compared as plain strings in StartMembership, so the compiler won't carry a rename here over to
 * there.
 */
namespace Game;

/// <summary>The products of the store.</summary>
public enum PurchaseType
{
    SpecialOffer_99, BasisBundle_199, StartBundle_999, SurpriseBundle_1999, LegendBundle_3999, LuxuryTreasure_7999,
    SuperiorTreasure_9999, Coin1000, Coin5000, Coin10000, Coin25000, Coin50000, Coin100000, FarmPass_999, Endlessbundle_299,
    Endlessbundle_599, Endlessbundle_999, Endlessbundle_1999, Endlessbundle_3999, Townbundle_299, Townbundle_499, Townbundle_799,
    Townbundle_1499, Townbundle_1999, Townbundle_2999, Townbundle_4999, Townbundle_7999, Townbundle_9999, levelgift_599, levelgift_999,
    levelgift_1999, levelgift_2999, levelgift_3999, levelgift_4999, levelgift_5999, RemoveAD_499, FarmVIP_999, PetVIP_999, PayTest_100
}
