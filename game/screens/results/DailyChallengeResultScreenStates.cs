/*
 * Names what a daily challenge result can show, one value for each result that GetState accepts.
 */
namespace Tiles;

public enum DailyChallengeResultScreenStates
{
    Victory,
    Loss,
    LossRevivable,
}
