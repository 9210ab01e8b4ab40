/*
 * Registers the two empty ad networks, whose behaviour is all in the header.
 */
#include "debug/samples/SampleNetworks.h"

REGISTER(SampleIronSourceAdsController)
REGISTER(SampleMAXAdsController)
